using Halvex.Tests;

switch (args)
{
    case ["--play", var word] when Matching([word]) is [var moment, ..]:
        Workbench.Open(moment);
        return 0;
    case ["--document", var name]:
        Workbench.Open(Moment.OfDocument(name));
        return 0;
    case ["--documents"]:
        return Studio.Shoot([.. Documents.Names.Select(Moment.OfDocument)]);
    case [] or [not ['-', ..], ..] when Matching(args) is [_, ..] moments:
        return Studio.Shoot(moments);
    default:
        Console.WriteLine("""
            gallery [WORD ...]        pictures of all moments, or of those whose names contain a word
            gallery --documents       pictures of all documents as they are written
            gallery --play WORD       go on from a moment by hand
            gallery --document NAME   show one document

            """ + string.Join("\n", Moment.All.Select(moment => moment.Name)));
        return 2;
}

static List<Moment> Matching(string[] words) =>
    [.. Moment.All.Where(moment => words is [] || words.Any(word => moment.Name.Contains(word, StringComparison.OrdinalIgnoreCase)))];
