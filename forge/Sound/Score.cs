using System.Globalization;
using System.Text.RegularExpressions;

namespace Halvex.Forge.Sound;

/// <summary>
/// A piece of music, read from numbered notation, as Chinese musicians write it:
/// <code>
/// 1 2 3 5 6          notes of the scale, 1 standing on the key;  4 7 #4 b7 too
/// 1' 6,              an octave up, an octave down
/// 0 -                a rest; the note before goes on
/// | 1 2 3 5 |        the words of a bar share it evenly (one, two, four ... words)
/// 35 6-5             the notes of a word share its time evenly
/// (15)               together
/// 5_6                slurred: one breath, one bow, one pluck
/// | % |              the bar before once more
/// pp p mp mf f ff    loudness from here on;  ..f  grows or fades until here
/// </code>
/// Marks after a note: ! strong, ? light, ~ swaying, * rolled. Before it: / from below, \ from above, ^ with a
/// grace note, &lt; after a run up the strings, &gt; after a run down. Drums have letters in place of numbers.
/// A line shorter than its section begins again. [A2 = A] starts as a copy of A; an empty line silences a part.
/// </summary>
sealed partial class Score
{
    static readonly Dictionary<string, double> Levels =
        new() { ["pp"] = 0.32, ["p"] = 0.44, ["mp"] = 0.56, ["mf"] = 0.68, ["f"] = 0.81, ["ff"] = 0.94 };
    static readonly int[] Steps = [0, 2, 4, 5, 7, 9, 11];

    readonly Dictionary<string, string> head = [];
    readonly Dictionary<string, Dictionary<string, string>> sections = [];

    public string Title => head["title"];
    /// <summary>Beats a minute.</summary>
    public double Tempo => double.Parse(head["tempo"], CultureInfo.InvariantCulture);
    /// <summary>Beats a bar.</summary>
    public int Beats => int.Parse(head["beats"]);
    /// <summary>MIDI number of the note 1.</summary>
    public int Key => int.Parse(head["key"]);
    public bool Loop => head["loop"] == "yes";
    /// <summary>In beats.</summary>
    public double Length { get; private set; }
    public List<Staff> Staves { get; } = [];
    /// <summary>Where each section begins, in beats.</summary>
    public List<(string Name, double Beat)> Form { get; } = [];

    public static Score Read(string path)
    {
        var score = new Score();
        Dictionary<string, string>? section = null;
        foreach (var line in File.ReadLines(path).Select(l => l.Trim()).Where(l => l != "" && l[0] != '#'))
            if (line[0] == '[')
            {
                var names = line.Trim('[', ']').Split('=', StringSplitOptions.TrimEntries);
                score.sections[names[0]] = section = names.Length > 1 ? new(score.sections[names[1]]) : [];
            }
            else if (section == null)
            {
                var (key, value) = Cut(line, '=');
                if (key.StartsWith("part ")) score.Staves.Add(ReadStaff(key[5..].Trim(), value));
                else score.head[key] = value;
            }
            else
            {
                var (part, bars) = Cut(line, '|');
                if (score.Staves.All(p => p.Name != part)) throw new FormatException($"{path}: no part is called {part}");
                section[part] = bars;
            }
        foreach (var name in score.head["order"].Split(' ', StringSplitOptions.RemoveEmptyEntries)) score.Append(name);
        return score;
    }

    static (string, string) Cut(string line, char at) =>
        line.Split(at, 2) is [var first, var rest] ? (first.Trim(), rest.Trim()) : (line, "");

    static Staff ReadStaff(string name, string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        double Value(string key) =>
            Array.IndexOf(words, key) is > 0 and var at ? double.Parse(words[at + 1], CultureInfo.InvariantCulture) : 0;
        return new Staff(name, words[0], Value("gain"), Value("pan") / 100, Value("hall") / 100, (int)Value("octave"));
    }

    void Append(string name)
    {
        Form.Add((name, Length));
        var lines = sections[name].Where(l => l.Value != "")
            .ToDictionary(l => l.Key, l => l.Value.TrimEnd('|').Split('|', StringSplitOptions.TrimEntries));
        var bars = lines.Values.Max(l => l.Length);
        foreach (var part in Staves.Where(p => lines.ContainsKey(p.Name)))
        {
            var line = lines[part.Name];
            for (var i = 1; i < line.Length; i++)
                if (line[i] == "%") line[i] = line[i - 1];
            ReadLine(part, string.Join(" | ", Enumerable.Range(0, bars).Select(i => line[i % line.Length])));
        }
        Length += bars * Beats;
    }

    void ReadLine(Staff part, string line)
    {
        Note? open = null;
        var bar = Length;
        var force = Levels["mf"];
        var mark = (Beat: bar, Force: force, Notes: part.Notes.Count);
        foreach (var text in line.Split('|'))
        {
            var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var count = words.Count(w => !IsLevel(w));
            if (count == 0 || (Beats % count != 0 && count % Beats != 0))
                throw new FormatException($"{Title}, {part.Name}: {count} words in |{text}|");
            var beat = bar;
            foreach (var word in words)
                if (IsLevel(word))
                {
                    force = Levels[word.TrimStart('.')];
                    if (word[0] == '.')
                        foreach (var note in part.Notes.Skip(mark.Notes))
                            note.Force = mark.Force + (force - mark.Force) * (note.Beat - mark.Beat) / (beat - mark.Beat);
                    mark = (beat, force, part.Notes.Count);
                }
                else
                {
                    var items = Item().Matches(word);
                    if (items.Sum(i => i.Length) != word.Length)
                        throw new FormatException($"{Title}, {part.Name}: cannot read {word}");
                    var length = Beats / (double)count / items.Count;
                    for (var i = 0; i < items.Count; i++) open = Add(part, items[i].Value, beat + i * length, length, force, open);
                    beat += items.Count * length;
                }
            bar += Beats;
        }
    }

    static bool IsLevel(string word) => Levels.ContainsKey(word.TrimStart('.'));

    [GeneratedRegex(@"[_/\\^<>]*(0|-|\(([#b]?[1-7][',]*)+\)|[#b]?[1-7][',]*|[A-Za-z])[!?~*]*")]
    private static partial Regex Item();

    [GeneratedRegex(@"([#b]?)([1-7])([',]*)")]
    private static partial Regex Degree();

    /// <summary>Adds what is written to the part; returns the note that may still go on.</summary>
    Note? Add(Staff part, string item, double beat, double length, double force, Note? open)
    {
        if (item == "0") return null;
        if (item == "-")
        {
            if (open != null) open.Beats += length;
            return open;
        }
        int[] pitches = part.Voice == "drums" ? [item.First(char.IsLetter)]
            : [.. Degree().Matches(item).Select(d => Pitch(d) + 12 * part.Octave)];
        if (open != null && item[0] == '_')
        {
            open.Slur(beat, pitches[0], item);
            open.Beats += length;
            return open;
        }
        part.Notes.Add(new Note(beat, length, pitches, force, item));
        return part.Notes[^1];
    }

    int Pitch(Match degree) => Key + Steps[degree.Groups[2].Value[0] - '1']
        + degree.Groups[1].Value switch { "#" => 1, "b" => -1, _ => 0 }
        + degree.Groups[3].Value.Sum(c => c == '\'' ? 12 : -12);
}
