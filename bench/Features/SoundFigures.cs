using Halvex.Desktop;
using Halvex.Forge.Sound;
using static Halvex.HalvexStruct.ArrowLevelUpType;

namespace Halvex.Bench;

/// <summary>Three sword battles and grid battles at top speed, as the player would hear them: the mixer plays over the game's own time.</summary>
static class SoundFigures
{
    const int Seconds = 90;

    public static void Measure(string? folder)
    {
        Record("beginning", folder, game => new ArcheryBot(game).Play());
        Record("crowd", folder, game =>
        {
            var fight = BattleFigures.Begin(game);
            for (var frame = 0; frame < Seconds * Clock.FramesPerSecond; frame++)
            {
                BattleFigures.Replenish(fight);
                game.Frame();
            }
        });
        Record("boss", folder, game =>
        {
            var fight = new Skirmish(game, stage: 50);
            fight.Train(TowerHp, 1_000_000);
            var boss = fight.AwaitBoss();
            game.Run(Seconds / 2);
            boss.DamageUpdateDamageUI(boss.Stats.HeroHpMax * 10, arrowcrit: true, pausetime: 0);
            game.Run(Seconds / 2);
        });
        Record("grid", folder, game =>
        {
            (HalvexGameSettingInfo.auto, HalvexGameSettingInfo.speed) = (true, HalvexGameSettingInfo.TopSpeed);
            for (var end = World.Clock.RealTime + Seconds; World.Clock.RealTime < end;)
            {
                game.ShowStage(30, level: 60, rank: 4);
                game.RunUntil(() => game.Manager.finish, seconds: 600);
            }
        });
    }

    static void Record(string name, string? folder, Action<Playtest> play)
    {
        using var game = new Playtest();
        game.EnterMenu();
        HalvexGameSettingInfo.music = HalvexGameSettingInfo.soundeffects = true;

        Tape whole = new(Seconds), music = new(Seconds), effects = new(Seconds);
        var sounds = 0;
        World.Audio.Played += cue =>
        {
            sounds += whole.IsFull ? 0 : 1;
            whole.Mixer.Play(cue);
            effects.Mixer.Play(cue);
        };
        game.Witness = () =>
        {
            whole.Mixer.Music = music.Mixer.Music = World.Audio.Music;
            foreach (var tape in (ReadOnlySpan<Tape>)[whole, music, effects])
                tape.Run();
        };
        play(game);

        Figure.Print($"{name}: all", Loudness.Whole(whole.Sound), "LUFS", "at most 3 over the beginning");
        Figure.Print("  its loudest three seconds", Loudness.Loudest(whole.Sound, 3), "LUFS");
        Figure.Print("  its highest sample", 20 * Math.Log10(Loudness.Peak(whole.Sound)), "dB", "below 0");
        Figure.Print("  the music alone", Loudness.Whole(music.Sound), "LUFS");
        Figure.Print("  the effects alone", Loudness.Whole(effects.Sound), "LUFS");
        Figure.Print("  effects a second", (double)sounds / Seconds, "");
        if (folder != null)
            Files.Music(whole.Sound, Path.Combine(Directory.CreateDirectory(folder).FullName, name + ".ogg"), name, loop: false);
    }

    /// <summary>Takes down what a mixer gives, frame by frame, until it is full.</summary>
    sealed class Tape(int seconds)
    {
        readonly short[] frame = new short[2 * Mixer.Rate / Clock.FramesPerSecond];
        int length;

        public Mixer Mixer { get; } = new();

        public Clip Sound { get; } = Clip.Silence(seconds);

        public bool IsFull => length == Sound.Length;

        public void Run()
        {
            if (IsFull)
                return;
            Mixer.Render(frame);
            for (var i = 0; i < frame.Length; i += 2, length++)
                (Sound.Left[length], Sound.Right[length]) = (frame[i] / 32768f, frame[i + 1] / 32768f);
        }
    }
}
