using Halvex.Desktop;

namespace Halvex.Tests;

public class MixerTests
{
    readonly Mixer mixer = new();

    [Fact]
    public void No_sample_goes_over_full_scale()
    {
        for (var i = 0; i < 40; i++)
            mixer.Play(new("explosion"));
        Assert.InRange(Listen(seconds: 1).Max(sample => Math.Abs((int)sample)), 0.8 * short.MaxValue, 0.9 * short.MaxValue);
    }

    [Fact]
    public void A_crowd_is_hardly_louder_than_a_few()
    {
        Assert.InRange(Power(blows: 100) / Power(blows: 10), 0.5, 3);

        static double Power(int blows)
        {
            var mixer = new Mixer();
            var heard = Enumerable.Range(0, 2 * blows).Select(blow =>
            {
                mixer.Play(new("hit", IsOneOfMany: true, Pitch: 0.93f + 0.02f * (blow % 8)));
                return PowerOf(Listen(mixer, 1f / blows));
            });
            return heard.Skip(blows).Sum();
        }
    }

    [Fact]
    public void Blows_that_stand_for_themselves_grow_softer_until_there_is_silence()
    {
        var blows = Enumerable.Range(0, 40).Select(_ => Blow()).ToList();
        Assert.True(blows[^1] < 0.8 * blows[0]);

        Listen(seconds: 1);
        Assert.Equal((true, blows[0]), (mixer.IsSilent, Blow()));

        double Blow()
        {
            mixer.Play(new("critical"));
            return PowerOf(Listen(seconds: 0.1f));
        }
    }

    [Fact]
    public void The_side_is_heard()
    {
        mixer.Play(new("hit", IsOneOfMany: true, Side: -1));
        var samples = Listen(seconds: 0.1f);
        Assert.True(PowerOf(samples.Where((_, i) => i % 2 == 0)) > 4 * PowerOf(samples.Where((_, i) => i % 2 == 1)));
    }

    [Fact]
    public void Music_steps_back_for_what_stands_for_itself()
    {
        Assert.True(After(new("level-up")) < 0.8 * After(new("level-up", IsOneOfMany: true)));

        // The music, when the effect has just died away.
        static double After(Cue cue)
        {
            var mixer = new Mixer { Music = "archery" };
            Listen(mixer, 10);
            for (var i = 0; i < 5; i++)
                mixer.Play(cue);
            Listen(mixer, 1.8f);
            return PowerOf(Listen(mixer, 0.1f));
        }
    }

    [Fact]
    public void Music_fades_into_silence()
    {
        mixer.Music = "archery";
        Assert.True(PowerOf(Listen(seconds: 3)) > 0);
        mixer.Music = null;
        Listen(seconds: 1);
        Assert.True(mixer.IsSilent);
    }

    static double PowerOf(IEnumerable<short> samples) => samples.Sum(sample => (double)sample * sample);

    short[] Listen(float seconds) => Listen(mixer, seconds);

    static short[] Listen(Mixer mixer, float seconds)
    {
        var samples = new short[2 * Mixer.Block * (int)(seconds * Mixer.Rate / Mixer.Block)];
        mixer.Render(samples);
        return samples;
    }
}
