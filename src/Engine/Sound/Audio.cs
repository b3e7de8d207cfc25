namespace Halvex.Engine;

/// <summary>What is to be heard, by the names of the files in assets/sounds. A window plays it; a test can listen.</summary>
public sealed class Audio
{
    readonly Dictionary<string, double> lastPlayed = [];

    public event Action<string>? Played;

    /// <summary>The piece that loops; one fades into the next, or into silence.</summary>
    public string? Music { get; set; }

    /// <summary>Asked before each effect.</summary>
    public Func<bool> EffectsOn { get; set; } = () => true;

    /// <summary>Plays an effect, unless the same one began less than <paramref name="gap"/> real seconds ago.</summary>
    public void Play(string effect, float gap = 0.05f)
    {
        var now = World.Clock.RealTime;
        if (!EffectsOn() || lastPlayed.TryGetValue(effect, out var last) && now >= last && now < last + gap)
            return;
        lastPlayed[effect] = now;
        Played?.Invoke(effect);
    }
}
