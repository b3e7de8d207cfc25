namespace Halvex;

// Which factions the player has chosen, and what the rest of the game asks about that. Factions count from 1; 0 is none.
public partial class GroupSelectManager
{
    const string SaveKey = "groupselectlist";
    const int Factions = 4;

    /// <summary>The faction whose campaign is current.</summary>
    public int grouptype;

    /// <summary>0 = the panel must be answered when it is shown.</summary>
    public int opentype;

    /// <summary>The player's own faction.</summary>
    public int playergroup;

    /// <summary>The faction whose heroes were granted.</summary>
    public int selecttype;

    public int firstgrouptype;

    // Every faction that was ever chosen.
    readonly List<int> groupselectlist = [];

    public bool CheckGroup(int group) => groupselectlist.Contains(group);

    /// <summary>Only the campaign of the first faction pays its extra rewards.</summary>
    public bool CheckFirstHero() => firstgrouptype != 0 && firstgrouptype == grouptype;

    public void LoadGroupList()
    {
        var saved = World.Preferences.GetDocument<GroupSelectlist>(SaveKey) ?? new();
        (selecttype, opentype, firstgrouptype) = (saved.selecttype, saved.opentype, saved.fristgrouptype);
        grouptype = Math.Clamp(saved.grouptype, 0, Factions);
        playergroup = saved.playergroup is > 0 and <= Factions ? saved.playergroup : grouptype;
        groupselectlist.Clear();
        groupselectlist.AddRange(saved.groupselect.Distinct());
        SaveGroupList();
    }

    public void SaveGroupList() => World.Preferences.SetDocument(SaveKey, new GroupSelectlist
    {
        grouptype = grouptype,
        selecttype = selecttype,
        opentype = opentype,
        fristgrouptype = firstgrouptype,
        playergroup = playergroup,
        groupselect = [.. groupselectlist],
    });

    /// <summary>Opens the faction's campaign. Only the very first faction brings heroes, and a token to choose again.</summary>
    public void AddSaveGroup(int group)
    {
        if (!CheckGroup(group))
            groupselectlist.Add(group);
        (grouptype, opentype) = (group, 1);

        if (selecttype == 0)
        {
            Array.ForEach(HeroesOf(group), Game.playermanager.AddPlayerInfo);
            selecttype = group;
            Game.Items.AddItem(ItemConfig.FactionChange, 1);
        }
        Game.loadingManager.halvexGameProgess.UpdateDifficulty(new Chapter(group).First, 0);
        SaveGroupList();
        RtGroupSelect();
    }

    public void RtGroupSelect() => Hide();

    // Nothing in the game calls this.
    /// <summary>Whether the current campaign is that of the faction whose heroes were granted.</summary>
    public bool CheckAddHero() => grouptype != 0 && grouptype == selecttype;
}

public static partial class HalvexStruct
{
    /// <summary>The factions that the player has chosen, as they are saved.</summary>
    public class GroupSelectlist
    {
        public int grouptype, selecttype, opentype, fristgrouptype, playergroup;
        public int[] groupselect = [];
    }
}
