using NVorbis;

namespace Halvex.Desktop;

/// <summary>A piece of music that is unpacked while it plays. It loops to the sample, and fades in and out.</summary>
sealed class Track(string file) : IDisposable
{
    const float FadeStep = Mixer.Block / (0.6f * Mixer.Rate);

    readonly VorbisReader reader = new(file);
    readonly float[] samples = new float[2 * Mixer.Block];
    float level;

    public bool IsHeard => level > 0;

    /// <summary>Plays on if it is wanted, or has not faded yet; otherwise it waits where it is.</summary>
    public void AddTo(float[] mix, float gain, bool isWanted)
    {
        var (from, to) = (level, level = Math.Clamp(level + (isWanted ? FadeStep : -FadeStep), 0, 1));
        if (from + to == 0)
            return;

        var read = reader.ReadSamples(samples, 0, samples.Length);
        if (read < samples.Length)
        {
            reader.SamplePosition = 0;
            read += reader.ReadSamples(samples, read, samples.Length - read);
            samples.AsSpan(read).Clear();
        }
        for (var i = 0; i < mix.Length; i++)
            mix[i] += gain * samples[i] * float.Lerp(from, to, (float)i / mix.Length);
    }

    public void Dispose() => reader.Dispose();
}
