namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>"alert": the text of an alert.</summary>
    public struct AlertInfo
    {
        public int idx;  // RtAlertInfo
        public string desc;
    }

    /// <summary>"help": a page of help.</summary>
    public struct HelpInfo
    {
        public int id;
        public string desc, name;
    }

    /// <summary>"maildesc": the text of a mail.</summary>
    public struct MailDescInfo
    {
        public int id;
        public string desc;
    }

    /// <summary>"guide": a step of the tutorial.</summary>
    public struct GuideInfo
    {
        public int idx, guidetype, guide;
        public string name, desc, rolepostion;
        public int role, nextguide;
        public string postion;
    }

    /// <summary>"loading": a second of the title's little play.</summary>
    public struct LoadingAnimationInfo
    {
        public int id, next;
        public string desc;
        public int speakidx;          // the place of the speech marker
        public int liu, gaun, zhang;  // the places of the three figures; 0 = stays
    }

    /// <summary>"card": a card of the card game.</summary>
    public struct CardInfo
    {
        public int id;
        public string name, icon, desc;
        public int type, num, color;
        public string news;     // what the table hears of it: {0} has played it, {1} is meant
    }

    /// <summary>"cardplayer": who sits down with the player at the card table.</summary>
    public struct CardPlayerInfo
    {
        public int id;                              // of the hero
        public float fear, greed, spite, whim;      // his temper, 0 to 1 each

        // What he says when he sits down, plays a card against somebody, covers his ears, puts out a keg, falls and wins.
        public string sits, strikes, covers, douses, falls, wins;
    }

    /// <summary>"version": the first row holds the oldest program that may play, and what an older one is told.</summary>
    public struct VersionInfo
    {
        public int version;
        public string desc;
    }

    /// <summary>"verinfo": the version of a file that ships with the game.</summary>
    public struct Verinfo
    {
        public int idx;
        public string name;
        public int ver;
        public int type;  // 1 table, 2 image, 3 audio, 4 video, 5 object
    }
}
