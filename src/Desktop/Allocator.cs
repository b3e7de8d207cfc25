using System.Runtime.InteropServices;

namespace Halvex.Desktop;

/// <summary>The C library's allocator, from which a graphics driver takes its memory.</summary>
static class Allocator
{
    const int TrimThreshold = -1, MapThreshold = -3;

    /// <summary>
    /// A software renderer takes some megabytes for each frame and frees them at its end. Left to itself, the allocator of Linux
    /// hands those back to the system and faults them in again sixty times a second, yet keeps a texture that has been let go.
    /// </summary>
    public static unsafe void Tune()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out var address))
            return;
        var set = (delegate* unmanaged<int, int, int>)address;
        set(TrimThreshold, 16 << 20);
        set(MapThreshold, 512 << 10);
    }
}
