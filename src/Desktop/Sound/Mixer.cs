using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Halvex.Desktop;

/// <summary>
/// Adds up all that sounds, and knows no device: whoever measures the mix takes the same samples as the speakers.
/// The many of a crowd share one loudness. What stands for itself pushes them and the music back, and shares one too where it comes
/// thick and fast. No sample goes over full scale.
/// </summary>
public sealed class Mixer : IDisposable
{
    public const int Rate = 44100;

    /// <summary>Samples of each side that are worked out at once: a fifth of a game frame.</summary>
    public const int Block = 147;

    // A loudness that is shared is the energy of its sounds within about so many seconds, as if all were heard in full.
    // What stands for itself finds room for all of it, unless a grid battle runs fast.
    readonly Room crowd = new(seconds: 0.4, power: 0.009), soloists = new(seconds: 3, power: 0.012);

    const float MusicLevel = 0.6f, WidestPan = 0.7f;

    // How far everything else steps back from what stands for itself, and how fast it goes and comes.
    const float StepBack = 22, Leaving = 0.25f, Returning = 0.008f;

    const float Ceiling = 0.89f, Recovery = 0.01f;

    readonly ConcurrentDictionary<string, Clip?> clips = [];
    readonly Dictionary<string, Track?> tracks = [];
    readonly List<Voice> voices = [];
    readonly float[] front = new float[2 * Block], back = new float[2 * Block];
    float[] next = new float[2 * Block], held = new float[2 * Block];
    long now;
    float loudness, backLevel = 1, level = 1, heldLimit = 1;

    /// <summary>The piece that loops. It goes on where it was left.</summary>
    public string? Music
    {
        get;
        set
        {
            field = value;
            if (value != null && !tracks.ContainsKey(value))
                tracks[value] = Open(value, static file => new Track(file));
        }
    }

    /// <summary>Nothing is to be heard until something new begins.</summary>
    public bool IsSilent => Music == null && voices.Count == 0 && tracks.Values.All(static track => track is not { IsHeard: true });

    /// <summary>Unpacks an effect before it is played. Any thread may do it.</summary>
    internal Clip? Learn(string effect) => clips.GetOrAdd(effect, static name => Open(name, Clip.Read));

    public void Play(Cue cue)
    {
        if (Learn(cue.Effect) is not { } clip)
            return;

        // Nobody renders a silence, so it counts as a long one: everything finds room again.
        if (IsSilent)
            now += 60 * Rate;
        var gain = (cue.IsOneOfMany ? crowd : soloists).Join(clip.Energy, now);
        voices.Add(new(clip, cue, gain * Math.Min(1, 1 - WidestPan * cue.Side), gain * Math.Min(1, 1 + WidestPan * cue.Side)));
    }

    /// <summary>Gives the next samples, left and right in turn, a whole number of blocks.</summary>
    public void Render(Span<short> samples)
    {
        for (; samples.Length > 0; samples = samples[(2 * Block)..])
        {
            AddUp();
            Release(samples);
            now += Block;
        }
    }

    public void Dispose()
    {
        foreach (var track in tracks.Values)
            track?.Dispose();
    }

    void AddUp()
    {
        Array.Clear(front);
        Array.Clear(back);
        foreach (var (name, track) in tracks)
            track?.AddTo(back, MusicLevel, isWanted: name == Music);
        foreach (ref var voice in CollectionsMarshal.AsSpan(voices))
            voice.AddTo(voice.Cue.IsOneOfMany ? back : front);
        voices.RemoveAll(static voice => voice.HasEnded);

        var power = 0f;
        foreach (var sample in front)
            power += sample * sample / front.Length;
        loudness += (power - loudness) * (power > loudness ? Leaving : Returning);

        var (from, to) = (backLevel, backLevel = 1 / (1 + StepBack * loudness));
        for (var i = 0; i < next.Length; i++)
            next[i] = front[i] + back[i] * float.Lerp(from, to, (float)i / next.Length);
    }

    // One block late, so that the level is down before a peak comes.
    void Release(Span<short> samples)
    {
        var peak = 0f;
        foreach (var sample in next)
            peak = Math.Max(peak, Math.Abs(sample));
        var limit = Math.Min(1, Ceiling / Math.Max(peak, Ceiling));
        var (from, to) = (level, level = Math.Min(Math.Min(heldLimit, limit), level + Recovery));
        for (var i = 0; i < held.Length; i++)
            samples[i] = (short)(held[i] * float.Lerp(from, to, (float)i / held.Length) * short.MaxValue);
        (held, next, heldLimit) = (next, held, limit);
    }

    static T? Open<T>(string name, Func<string, T> open) where T : class
    {
        try
        {
            return open(Assets.PathOf($"sounds/{name}.ogg"));
        }
        catch (Exception error) when (error is IOException or InvalidDataException or ArgumentException)
        {
            Log.Error($"The sound \"{name}\" can't be played: {error.Message}");
            return null;
        }
    }

    /// <summary>What has faded makes room for the new: the fuller it still is, the softer a newcomer.</summary>
    sealed class Room(double seconds, double power)
    {
        double energy;
        long joined;

        public float Join(double newcomer, long now)
        {
            energy = energy * Math.Exp((joined - now) / (seconds * Rate)) + newcomer;
            joined = now;
            return (float)Math.Sqrt(Math.Min(1, power * seconds / energy));
        }
    }

    /// <summary>One effect while it sounds.</summary>
    record struct Voice(Clip Clip, Cue Cue, float Left, float Right)
    {
        double place;

        public readonly bool HasEnded => place >= Clip.Length - 1;

        public void AddTo(float[] mix)
        {
            for (var i = 0; i < mix.Length && !HasEnded; i += 2)
            {
                var (at, share) = ((int)place, (float)(place - Math.Floor(place)));
                mix[i] += Left * float.Lerp(Clip.Left[at], Clip.Left[at + 1], share) / short.MaxValue;
                mix[i + 1] += Right * float.Lerp(Clip.Right[at], Clip.Right[at + 1], share) / short.MaxValue;
                place += Cue.Pitch;
            }
        }
    }
}
