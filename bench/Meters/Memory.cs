namespace Halvex.Bench;

/// <summary>What a process holds, and how much of that is the graphics driver's.</summary>
static class Memory
{
    static readonly string[] DriverFiles = ["LLVM", "_dri.so", "libgallium", "libGL", "libglapi", "libz3", "libicudata", "nvidia", "SYSV"];

    /// <summary>The driver's heap can't be told from the runtime's, and counts as ours. Only Linux tells the parts.</summary>
    public static void Print(string where, Process process, string aim)
    {
        process.Refresh();
        var all = process.WorkingSet64 / 1e6;
        Figure.Print($"the process {where}", all, "MB", aim);
        if (!OperatingSystem.IsLinux())
            return;

        var (drivers, isDrivers) = (0.0, false);
        foreach (var line in File.ReadLines($"/proc/{process.Id}/smaps"))
        {
            if (line.Split(' ', StringSplitOptions.RemoveEmptyEntries) is ["Rss:", var kilobytes, _])
                drivers += isDrivers ? int.Parse(kilobytes) * 1024 / 1e6 : 0;
            else if (!char.IsUpper(line[0]))
                isDrivers = DriverFiles.Any(line.Contains);
        }
        Figure.Print("  the driver's code and screen", drivers, "MB");
        Figure.Print("  ours, with the runtime and the textures", all - drivers, "MB");
    }
}
