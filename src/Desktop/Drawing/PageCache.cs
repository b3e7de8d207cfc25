using Microsoft.Xna.Framework.Graphics;

namespace Halvex.Desktop;

/// <summary>The atlas pages on the graphics card. A page is unpacked on another thread when first wanted, and leaves when room runs short.</summary>
sealed class PageCache(GraphicsDevice device)
{
    // A battle shows the frames of every hero in turn; with less, they would push each other out.
    const long Budget = 168 << 20;
    const int UploadsPerFrame = 2;

    sealed class Entry
    {
        public Task<PagePixels>? Reading;
        public Texture2D? Texture;
        public long LastUsed;
    }

    readonly Dictionary<AtlasPage, Entry> pages = [];
    long frame;
    int uploads;

    /// <summary>Wait for a page rather than leave it out of a frame.</summary>
    public bool Waits { get; set; }

    public long Bytes { get; private set; }

    /// <summary>Null while it is on its way, and for good when its file is broken.</summary>
    public Texture2D? Get(AtlasPage page)
    {
        if (!pages.TryGetValue(page, out var entry))
            pages[page] = entry = new() { Reading = BeginReading(page) };
        entry.LastUsed = frame;
        if (entry.Reading is { } reading && (Waits || reading.IsCompleted && uploads < UploadsPerFrame))
            Upload(page, entry, reading);
        return entry.Texture;
    }

    public void NextFrame()
    {
        while (Bytes > Budget && pages.Where(page => page.Value.Texture != null).MinBy(page => page.Value.LastUsed) is var (oldest, entry) && entry.LastUsed < frame)
        {
            Bytes -= SizeOf(entry.Texture!);
            entry.Texture!.Dispose();
            pages.Remove(oldest);
        }
        (frame, uploads) = (frame + 1, 0);
    }

    static Task<PagePixels> BeginReading(AtlasPage page) => Task.Run(() => PagePixels.Read(page.File));

    void Upload(AtlasPage page, Entry entry, Task<PagePixels> reading)
    {
        (entry.Reading, uploads) = (null, uploads + 1);
        try
        {
            entry.Texture = reading.GetAwaiter().GetResult().Upload(device);
            Bytes += SizeOf(entry.Texture);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"The pictures in {page.File} can't be read: {error.Message}");
        }
    }

    static long SizeOf(Texture2D texture) => texture.Width * texture.Height * 4L * 4 / 3;
}
