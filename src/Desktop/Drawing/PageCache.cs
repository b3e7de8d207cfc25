using Microsoft.Xna.Framework.Graphics;

namespace Halvex.Desktop;

/// <summary>The atlas pages on the graphics card. A page is unpacked on another thread when first wanted, and leaves when room runs short.</summary>
sealed class PageCache(GraphicsDevice device, bool waits)
{
    // A battle shows the frames of every hero in turn; with less, they would push each other out.
    const long Budget = 168 << 20;
    const int UploadsPerFrame = 2;

    sealed class Entry(AtlasPage page)
    {
        public readonly AtlasPage Page = page;
        public Task<PagePixels>? Reading;
        public Texture2D? Texture;
        public long LastUsed;
    }

    readonly Dictionary<AtlasPage, Entry> pages = [];
    readonly List<Entry> wanted = [];
    long frame;

    public long Bytes { get; private set; }

    /// <summary>Null while it is on its way, unless this cache waits; and for good when its file is broken.</summary>
    public Texture2D? Get(AtlasPage page)
    {
        if (!pages.TryGetValue(page, out var entry))
        {
            wanted.Add(pages[page] = entry = new(page));
            BeginReading();
            if (waits)
                UploadFirst();
        }
        entry.LastUsed = frame;
        return entry.Texture;
    }

    public void NextFrame()
    {
        for (var i = 0; i < UploadsPerFrame && wanted is [{ Reading.IsCompleted: true }, ..]; i++)
            UploadFirst();
        while (Bytes > Budget && pages.Values.Where(entry => entry.Texture != null).MinBy(entry => entry.LastUsed) is { } oldest && oldest.LastUsed < frame)
        {
            Bytes -= SizeOf(oldest.Texture!);
            oldest.Texture!.Dispose();
            pages.Remove(oldest.Page);
        }
        frame++;
    }

    // Only as many at a time as there are buffers, or each would leave megabytes of garbage.
    void BeginReading()
    {
        foreach (var entry in wanted.Take(PagePixels.BufferCount))
            entry.Reading ??= Task.Run(() => PagePixels.Read(entry.Page.File));
    }

    void UploadFirst()
    {
        var entry = wanted[0];
        try
        {
            entry.Texture = entry.Reading!.GetAwaiter().GetResult().Upload(device);
            Bytes += SizeOf(entry.Texture);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"The pictures in {entry.Page.File} can't be read: {error.Message}");
        }
        wanted.RemoveAt(0);
        BeginReading();
    }

    static long SizeOf(Texture2D texture) => texture.Width * texture.Height * 4L * 4 / 3;
}
