using System.Text.Json;

namespace Halvex.Desktop;

/// <summary>The window's size while it is a window, and whether it fills the screen. It belongs to this machine, and not to the saved game.</summary>
public sealed record WindowShape(int Width, int Height, bool FullScreen)
{
    /// <summary>Null when there is none to be read.</summary>
    public static WindowShape? Load(string file)
    {
        try
        {
            return File.Exists(file) && RecordJson.Read<Stored>(File.ReadAllBytes(file)) is var it ? new(it.width, it.height, it.fullscreen) : null;
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public void Save(string file)
    {
        try
        {
            File.WriteAllText(file, RecordJson.Write(new Stored { width = Width, height = Height, fullscreen = FullScreen }));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Info("The window's size is not kept: " + error.Message);
        }
    }

    public sealed class Stored
    {
        public int width, height;
        public bool fullscreen;
    }
}
