using NVorbis;

namespace Halvex.Desktop;

/// <summary>An effect, unpacked. What was recorded with one microphone has the same samples on both sides.</summary>
sealed record Clip(short[] Left, short[] Right)
{
    public int Length => Left.Length;

    /// <summary>All its power: the mean over both sides, times the seconds.</summary>
    public double Energy { get; } = (Power(Left) + Power(Right)) / 2;

    public static Clip Read(string file)
    {
        using var reader = new VorbisReader(file);
        var samples = new float[reader.TotalSamples * reader.Channels];
        for (int read = 0, count = 1; count > 0; read += count)
            count = reader.ReadSamples(samples, read, samples.Length - read);
        var left = Side(0);
        return new(left, reader.Channels == 1 ? left : Side(1));

        short[] Side(int channel)
        {
            var side = new short[reader.TotalSamples];
            for (var i = 0; i < side.Length; i++)
                side[i] = (short)(samples[i * reader.Channels + channel] * short.MaxValue);
            return side;
        }
    }

    static double Power(short[] side) => side.Sum(sample => (double)sample * sample) / short.MaxValue / short.MaxValue / Mixer.Rate;
}
