/*
 * Checks the tables behind messages and guides. Check tests the alerts, help and notices itself,
 * then leaves the title screen and the guides to a method each. The guides are chains of rows
 * joined by nextguide, and the two lists of numbers name the rows at which they are entered. A
 * panel that starts a guide at another row needs that row added to GuideStarts.
 */
namespace Halvex.Tests.Content;

/// <summary>Alerts, guides, and what the title screen shows.</summary>
public class TextRules : Rules
{
    const int AppVersion = 1736;

    /// <summary>The rows at which the panels start their guides.</summary>
    static readonly int[] GuideStarts = [7, 10, 14, 17, 20, 25, 27, 33, 41, 60, 141, 142];

    /// <summary>The menu's first row, and those that are said in a line beside the game.</summary>
    static readonly int[] GuideLines = [1, 2, 45, 46, 47];

    protected override void Check()
    {
        // Each member of RtAlertInfo needs the row with its number, so a new member fails until
        // its text exists.
        Alerts.Needs([.. Enum.GetValues<RtAlertInfo>().Select(alert => (int)alert)]).Written(alert => [alert.desc]);
        Help.Needs(1, 2);
        OwnNotices.Needs(1).Written(notice => [notice.name, notice.desc, notice.image]);
        CheckTitle();
        CheckGuides();
    }

    void CheckTitle()
    {
        // Take(1).Any lets an empty table fail with the message, where First would throw.
        Versions.Holds(Versions.Take(1).Any(first => first.version <= AppVersion), $"the first row must let version {AppVersion} play");
        Banners.Dated(banner => banner.start, banner => banner.end);
        // Here next may not be none, so the lines never come to an end but lead back to an earlier
        // one.
        TitleScene.Needs(1).Refers(line => line.next, TitleScene).Within(line => line.speakidx, 0, 4);
    }

    void CheckGuides()
    {
        // A guide keeps one guidetype along its nextguide chain, and 0 ends the chain. The column
        // guide may lead to a row of another guidetype. A filled postion looks like
        // "10,20,300,40".
        Guides.Needs([.. GuideStarts, .. GuideLines])
            .Written(step => [step.desc])
            .Positive(step => [step.guidetype])
            .Refers(step => step.nextguide, Guides.OrNone)
            .Refers(step => step.guide, Guides.OrNone)
            .Each(step => step.nextguide == 0 || Guides[step.nextguide].guidetype == step.guidetype, "nextguide leads into another guide")
            .Each(step => step.postion is null or "" || step.postion.Split(',') is { Length: 4 } numbers && numbers.All(number => float.TryParse(number, out _)),
                "postion is four numbers: left, top, width, height; or none, for the widget of that name");
        // Both lists are tested together, so no two entry rows share a guidetype. Since chains
        // keep theirs, a guidetype belongs to a single one of these entries.
        Guides.Those(step => GuideStarts.Contains(step.idx) || GuideLines.Contains(step.idx)).Unique(first => first.guidetype);
        Guides.Those(step => GuideStarts.Contains(step.idx))
            .Each(first => first.nextguide != 0, "a guide of one row counts as done before it is shown");
    }
}
