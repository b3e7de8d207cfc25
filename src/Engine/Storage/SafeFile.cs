namespace Halvex.Engine;

/// <summary>Writes a file so that it is whole or as it was, whenever the program is killed. Only its owner can read it.</summary>
public static class SafeFile
{
    const int MostTries = 20, MillisecondsBetweenTries = 50;

    /// <param name="path">The file to make or replace. A link stays one, and leads to the new file.</param>
    /// <param name="bytes">All of its content.</param>
    /// <param name="durable">Wait for the disk, so that the file also outlives a loss of power.</param>
    public static void Write(string path, ReadOnlySpan<byte> bytes, bool durable = false)
    {
        if (File.Exists(path) && File.ResolveLinkTarget(path, returnFinalTarget: true) is { } target)
            path = target.FullName;
        var beside = path + ".new";
        using (var file = File.Create(beside))
        {
            // On Windows the folder's own rights are enough.
            if (!OperatingSystem.IsWindows())
                File.SetUnixFileMode(file.SafeFileHandle, UnixFileMode.UserRead | UnixFileMode.UserWrite);
            file.Write(bytes);
            file.Flush(durable);
        }
        Replace(path, beside);
    }

    // Windows refuses while a virus scanner or a backup reads one of the two, which takes it a moment.
    static void Replace(string path, string newFile)
    {
        for (var tries = 1; ; tries++)
        {
            try
            {
                File.Move(newFile, path, overwrite: true);
                return;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException && tries < MostTries)
            {
                Thread.Sleep(MillisecondsBetweenTries);
            }
        }
    }
}
