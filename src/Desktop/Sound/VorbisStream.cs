using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Audio;
using NVorbis;

namespace Halvex.Desktop;

/// <summary>An Ogg file that is unpacked while it plays. It loops to the sample, and fades in and out.</summary>
sealed class VorbisStream : IDisposable
{
    const float FadeSeconds = 0.6f, Loudness = 0.6f;
    const int SamplesPerBuffer = 4096, BuffersAhead = 10;

    readonly VorbisReader reader;
    readonly DynamicSoundEffectInstance voice;
    readonly float[] samples = new float[SamplesPerBuffer];
    readonly byte[] buffer = new byte[SamplesPerBuffer * sizeof(short)];
    readonly bool loops;
    float level;
    bool leaving;

    public VorbisStream(string file, bool loops)
    {
        SoundEffect.Initialize();
        (reader, this.loops, level) = (new(file), loops, loops ? 0 : 1);
        voice = new(reader.SampleRate, (AudioChannels)reader.Channels) { Volume = 0 };
        Update(0);
        voice.Play();
    }

    public void FadeOut() => leaving = true;

    /// <summary>False once there is nothing more to hear.</summary>
    public bool Update(float seconds)
    {
        level = Math.Clamp(level + (leaving ? -seconds : seconds) / FadeSeconds, 0, 1);
        voice.Volume = level * Loudness;
        while (voice.PendingBufferCount < BuffersAhead && Read() is > 0 and var count)
            voice.SubmitBuffer(buffer, 0, count * sizeof(short));
        return voice.PendingBufferCount > 0 && !(leaving && level == 0);
    }

    public void Dispose()
    {
        voice.Dispose();
        reader.Dispose();
    }

    // Gives the number of samples that are in the buffer now; 0 at the end.
    int Read()
    {
        var count = reader.ReadSamples(samples, 0, samples.Length);
        if (count < samples.Length && loops)
        {
            reader.SamplePosition = 0;
            count += reader.ReadSamples(samples, count, samples.Length - count);
        }

        var pcm = MemoryMarshal.Cast<byte, short>(buffer.AsSpan());
        for (var i = 0; i < count; i++)
            pcm[i] = (short)(samples[i] * short.MaxValue);
        return count;
    }
}
