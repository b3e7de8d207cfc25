namespace Halvex.Engine;

/// <summary>What is to be heard, by the names of the files in assets/sounds. A window plays it; a test can listen.</summary>
public sealed class Audio
{
    const float PitchVaries = 0.07f;

    readonly Dictionary<string, double> lastPlayed = [];

    public event Action<Cue>? Played;

    /// <summary>The piece that loops; one fades into the next, or into silence.</summary>
    public string? Music { get; set; }

    /// <summary>Asked before each effect.</summary>
    public Func<bool> EffectsOn { get; set; } = () => true;

    /// <summary>
    /// Plays an effect that stands for itself: no crowd swallows it, and the music steps back as far as it is loud.
    /// The same one is not heard again before <paramref name="gap"/> real seconds have passed.
    /// </summary>
    public void Play(string effect, float gap = 0.05f) => Send(new(effect), gap);

    /// <summary>
    /// Plays one of many alike, each at a pitch of its own. The more there are, the softer is the next.
    /// It comes from a <paramref name="side"/>: -1 is the left edge of the screen, 1 the right.
    /// </summary>
    public void PlayAmong(string effect, float side, float gap) =>
        Send(new(effect, IsOneOfMany: true, Math.Clamp(side, -1, 1), 1 + Chance.Looks.Range(-PitchVaries, PitchVaries)), gap);

    void Send(Cue cue, float gap)
    {
        var now = World.Clock.RealTime;
        if (!EffectsOn() || lastPlayed.TryGetValue(cue.Effect, out var last) && now >= last && now < last + gap)
            return;
        lastPlayed[cue.Effect] = now;
        Played?.Invoke(cue);
    }
}

/// <summary>An effect, and how it is to be heard.</summary>
public readonly record struct Cue(string Effect, bool IsOneOfMany = false, float Side = 0, float Pitch = 1);
