namespace Halvex;

/// <summary>A design table could not be loaded. The tables before it are complete, those after it empty.</summary>
public sealed class TableException(string table, Exception cause) : Exception($"Table \"{table}\": {cause.Message}", cause)
{
    public string Table => table;
}
