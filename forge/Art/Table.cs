namespace Halvex.Forge.Art;

/// <summary>A table as the designers write it: tab-separated text whose first line names the columns.</summary>
sealed class Table
{
    readonly Dictionary<string, int> columns;
    readonly string[][] rows;

    public Table(string file)
    {
        var lines = File.ReadAllLines(file).Where(line => line.Trim() != "").Select(line => line.Split('\t')).ToArray();
        columns = lines[0].Select((name, i) => (name, i)).ToDictionary(c => c.name, c => c.i);
        rows = lines[1..];
    }

    public IEnumerable<Row> Rows => rows.Select(row => new Row(this, row));

    public readonly record struct Row(Table Table, string[] Fields)
    {
        /// <summary>The text of a column; empty when the table has no such column.</summary>
        public string this[string column] =>
            Table.columns.TryGetValue(column, out var i) && i < Fields.Length ? Fields[i] : "";

        public int Number(string column) => int.TryParse(this[column], out var number) ? number : 0;
    }
}
