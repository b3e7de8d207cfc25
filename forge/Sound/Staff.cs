namespace Halvex.Forge.Sound;

/// <summary>One note: where it stands and how long it lasts, in beats, and how it is written, with all its marks.</summary>
sealed class Note(double beat, double beats, int[] pitches, double force, string text)
{
    public double Beat => beat;
    public double Beats { get; set; } = beats;
    /// <summary>MIDI numbers, more than one in a chord; for drums the letter of the stroke.</summary>
    public int[] Pitches => pitches;
    /// <summary>0 to 1.</summary>
    public double Force { get; set; } = force;
    /// <summary>Notes slurred to this one: how many beats after its start, and the pitch.</summary>
    public List<(double After, int Pitch)> Slurs { get; } = [];
    public bool Has(char mark) => text.Contains(mark);

    public void Slur(double at, int pitch, string written)
    {
        Slurs.Add((at - beat, pitch));
        text += written;
    }
}

/// <summary>
/// One player: which voice, how loud (decibels), where (-1 left to 1 right), how deep in the hall (0 to 1),
/// and how many octaves above the key.
/// </summary>
sealed record Staff(string Name, string Voice, double Gain, double Pan, double Hall, int Octave)
{
    public List<Note> Notes { get; } = [];
}
