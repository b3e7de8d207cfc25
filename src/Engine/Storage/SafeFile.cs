namespace Halvex.Engine;

/// <summary>Writes a file so that it is whole or as it was, whenever the program is killed.</summary>
public static class SafeFile
{
    /// <param name="path">The file to make or replace.</param>
    /// <param name="bytes">All of its content.</param>
    /// <param name="durable">Wait for the disk, so that the file also outlives a loss of power.</param>
    public static void Write(string path, ReadOnlySpan<byte> bytes, bool durable = false)
    {
        var beside = path + ".new";
        using (var file = File.Create(beside))
        {
            file.Write(bytes);
            file.Flush(durable);
        }
        File.Move(beside, path, overwrite: true);
    }
}
