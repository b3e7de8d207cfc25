namespace Halvex.Forge.Sound;

/// <summary>Reads a part as a musician does: most notes are one tone; rolls, runs, chords and grace notes are more.</summary>
sealed class Player(Score score, Staff part)
{
    static readonly int[] Scale = [0, 2, 4, 7, 9];

    readonly double beat = 60 / score.Tempo;
    readonly bool drums = part.Voice == "drums", plucked = Band.IsPlucked(part.Voice);

    /// <summary>The tones of a note, each with the second at which it begins.</summary>
    public IEnumerable<(double At, Tone Tone)> Tones(Note note, int index)
    {
        var luck = new Random(part.Name.Sum(c => c) * 7919 + index);

        // Nobody plays like a clock, and the first beat of a bar weighs more than what lies between the beats.
        var at = note.Beat == 0 ? 0 : beat * (note.Beat + (drums ? 0.012 : 0.024) * (luck.NextDouble() - 0.5));
        var place = note.Beat % score.Beats;
        var weight = place == 0 ? 1.05 : place % 1 == 0 ? 1 : 0.94;
        var mark = note.Has('!') ? 1.18 : note.Has('?') ? 0.75 : 1;
        var force = Math.Min(1, note.Force * weight * mark * (0.96 + 0.08 * luck.NextDouble()));

        var tones = note.Has('*') && (drums || plucked) ? Roll(note, at, force) : Strike(note, at, force, luck.NextDouble());
        return Approach(note, at, force).Concat(tones).Select((t, i) => (t.At, t.Tone with { Seed = 1000 * index + i }));
    }

    /// <summary>The note itself; plucked chords are spread a little, from the lowest string up.</summary>
    IEnumerable<(double At, Tone Tone)> Strike(Note note, double at, double force, double luck) =>
        note.Pitches.Select((pitch, i) => (at + (plucked ? 0.022 * i : 0), new Tone(pitch, note.Beats * beat, force, Bend(note, luck))));

    /// <summary>The same tone again and again for as long as the note lasts, growing from soft to strong.</summary>
    IEnumerable<(double At, Tone Tone)> Roll(Note note, double at, double force)
    {
        var step = drums ? beat / (beat > 0.55 ? 8 : 4) : beat / Math.Round(beat / 0.085);
        var count = (int)Math.Round(note.Beats * beat / step);
        return Enumerable.Range(0, count).Select(i =>
            (at + i * step, new Tone(note.Pitches[0], step, force * (i == 0 ? 0.9 : 0.55 + 0.2 * i / count), _ => 0)));
    }

    /// <summary>What comes just before the beat: a run over the strings, or a grace note.</summary>
    IEnumerable<(double At, Tone Tone)> Approach(Note note, double at, double force)
    {
        var goal = note.Pitches[0];
        var strings = Enumerable.Range(goal - 24, 49).Where(InScale).ToList();
        var run = note.Has('<') ? strings.Where(p => p < goal).TakeLast(9)
            : note.Has('>') ? strings.Where(p => p > goal).Take(9).Reverse()
            : note.Has('^') && plucked ? [Neighbour(goal, 1)]
            : [];
        var count = run.Count();
        return run.Select((pitch, i) => (at - 0.055 * (count - i), new Tone(pitch, 0.1, force * (0.8 - 0.04 * (count - i)), _ => 0)));
    }

    /// <summary>What fingers do to a sounding tone: slide into it, on to the next, and let it sway.</summary>
    Func<double, double> Bend(Note note, double luck)
    {
        if (drums) return _ => 0;
        var pitch = note.Pitches[0];
        var above = note.Has('\\') || (note.Has('^') && !plucked);
        var from = note.Has('/') ? Neighbour(pitch, -1) - pitch : above ? Neighbour(pitch, 1) - pitch : 0;
        var slide = note.Has('^') ? 0.07 : 0.14;
        // A long breath sways by itself, late and little.
        var depth = note.Has('~') ? 0.25 : part.Voice is "xiao" or "dizi" or "suona" ? 0.12 : 0;
        var speed = (plucked ? 4.6 : 5.3) + 0.5 * luck;
        return t =>
        {
            var bend = from * (1 - Clip.Smooth((t - 0.03) / slide));
            var last = pitch;
            foreach (var (after, next) in note.Slurs)
            {
                bend += (next - last) * Clip.Smooth((t - after * beat + 0.02) / 0.09);
                last = next;
            }
            return bend + depth * Clip.Smooth((t - 0.25) / 0.5) * Math.Sin(2 * Math.PI * speed * t);
        };
    }

    bool InScale(int pitch) => Scale.Contains(((pitch - score.Key) % 12 + 12) % 12);

    /// <summary>The next note of the scale above or below.</summary>
    int Neighbour(int pitch, int way)
    {
        do pitch += way;
        while (!InScale(pitch));
        return pitch;
    }
}
