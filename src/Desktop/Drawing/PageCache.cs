using Microsoft.Xna.Framework.Graphics;

namespace Halvex.Desktop;

/// <summary>The atlas pages on the graphics card. A page is unpacked on another thread when first wanted, and leaves when it is idle or room runs short.</summary>
sealed class PageCache(GraphicsDevice device)
{
    // A battle shows the frames of every hero in turn; with less, they would push each other out.
    const long Budget = 152 << 20;
    const int UploadsPerFrame = 3, ReadAtOnce = 4;
    const long IdleMilliseconds = 10_000;

    sealed class Entry(AtlasPage page)
    {
        public readonly AtlasPage Page = page;
        public Task<PagePixels>? Reading;
        public Texture2D? Texture;
        public long LastUsed;
    }

    readonly Dictionary<AtlasPage, Entry> pages = [];
    readonly List<Entry> wanted = [];
    long frameStart = Environment.TickCount64;

    public bool Waits { get; set; }

    public long Bytes { get; private set; }

    public bool IsReading => wanted.Count > 0;

    /// <summary>Null while it is on its way, unless this cache waits; and for good when its file is broken.</summary>
    public Texture2D? Get(AtlasPage page)
    {
        if (!pages.TryGetValue(page, out var entry))
        {
            wanted.Add(pages[page] = entry = new(page));
            BeginReading();
        }
        while (Waits && wanted.Contains(entry))
            UploadFirst();
        entry.LastUsed = frameStart;
        return entry.Texture;
    }

    /// <summary>Takes what has been read. Nothing leaves, for the next picture needs also what the last one showed.</summary>
    public void Fetch(int uploads = int.MaxValue)
    {
        for (var i = 0; i < uploads && wanted is [{ Reading.IsCompleted: true }, ..]; i++)
            UploadFirst();
    }

    /// <summary>After each picture.</summary>
    public void NextFrame()
    {
        Fetch(UploadsPerFrame);
        while (Oldest() is { } oldest && frameStart - oldest.LastUsed > (Bytes > Budget ? 0 : IdleMilliseconds))
        {
            Bytes -= SizeOf(oldest.Texture!);
            oldest.Texture!.Dispose();
            pages.Remove(oldest.Page);
        }
        frameStart = Environment.TickCount64;
    }

    Entry? Oldest()
    {
        Entry? oldest = null;
        foreach (var entry in pages.Values)
        {
            if (entry.Texture != null && (oldest == null || entry.LastUsed < oldest.LastUsed))
                oldest = entry;
        }
        return oldest;
    }

    // A few at a time: each waits for its upload with megabytes of pixels.
    void BeginReading()
    {
        foreach (var entry in wanted.Take(ReadAtOnce))
            entry.Reading ??= Task.Run(() => PagePixels.Read(entry.Page.File));
    }

    void UploadFirst()
    {
        var entry = wanted[0];
        try
        {
            using var pixels = entry.Reading!.GetAwaiter().GetResult();
            entry.Texture = pixels.Upload(device);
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
