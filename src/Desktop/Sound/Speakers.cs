using Microsoft.Xna.Framework.Audio;

namespace Halvex.Desktop;

/// <summary>Plays what the world wants heard. Without a sound device, or with a broken file, the game goes on in silence.</summary>
sealed class Speakers : IDisposable
{
    readonly Dictionary<string, SoundEffect?> effects = [];
    readonly List<VorbisStream> streams = [];
    VorbisStream? music;
    string? piece;
    bool deaf;

    public void Play(string effect)
    {
        // Long effects are packed like music.
        if (!effects.ContainsKey(effect) && File.Exists(FileOf(effect, "ogg")))
        {
            Stream(effect, loops: false);
            return;
        }
        if (!effects.TryGetValue(effect, out var sound))
            effects[effect] = sound = Open(effect, "wav", SoundEffect.FromFile);
        sound?.Play();
    }

    public void Update(string? wantedMusic, float seconds)
    {
        if (wantedMusic != piece)
        {
            music?.FadeOut();
            piece = wantedMusic;
            music = piece == null ? null : Stream(piece, loops: true);
        }

        for (var i = streams.Count - 1; i >= 0; i--)
        {
            if (streams[i].Update(seconds))
                continue;
            streams[i].Dispose();
            streams.RemoveAt(i);
        }
    }

    public void Dispose() => streams.ForEach(stream => stream.Dispose());

    VorbisStream? Stream(string name, bool loops)
    {
        var stream = Open(name, "ogg", file => new VorbisStream(file, loops));
        if (stream != null)
            streams.Add(stream);
        return stream;
    }

    T? Open<T>(string name, string kind, Func<string, T> open) where T : class
    {
        try
        {
            return deaf ? null : open(FileOf(name, kind));
        }
        catch (Exception error) when (error is NoAudioHardwareException or DllNotFoundException or TypeInitializationException)
        {
            Log.Warning("There is no sound device; the game stays silent.");
            deaf = true;
        }
        catch (Exception error) when (error is IOException or InvalidDataException or ArgumentException or InstancePlayLimitException)
        {
            Log.Error($"The sound \"{name}\" can't be played: {error.Message}");
        }
        return null;
    }

    static string FileOf(string name, string kind) => Assets.PathOf($"sounds/{name}.{kind}");
}
