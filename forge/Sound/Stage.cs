namespace Halvex.Forge.Sound;

/// <summary>Where a score is played: every part has its place, and all share one hall.</summary>
static class Stage
{
    public static Clip Perform(Score score, Band band)
    {
        var seconds = score.Length * 60 / score.Tempo;
        var total = Clip.Silence(score.Loop ? seconds : seconds + 3.5);
        var hall = new Clip(total.Length);

        foreach (var part in score.Staves)
        {
            var clip = new Clip(total.Length);
            var player = new Player(score, part);
            var tones = part.Notes.SelectMany(player.Tones).AsParallel().AsOrdered();
            foreach (var (at, sound) in tones.Select(t => (t.At, band.Play(part.Voice, t.Tone))))
                clip.Mix(sound, at, loop: score.Loop);
            var gain = Math.Pow(10, part.Gain / 20);
            total.Mix(clip, 0, gain, part.Pan);
            hall.Mix(clip, 0, gain * part.Hall);
        }
        total.Mix(Hall.Echo(hall, 2.4, score.Loop));
        return score.Loop ? total : total.Fade(0.001, 1.2);
    }
}
