namespace Halvex;

/// <summary>The factions that the player has chosen. They count from 1; 0 is none.</summary>
public sealed class FactionChoice(Holdings holdings)
{
    public const int Factions = 4;

    const string SaveKey = "groupselectlist";

    /// <summary>The faction whose campaign is current.</summary>
    public int grouptype;

    /// <summary>0 = the player must choose when the panel is shown.</summary>
    public int opentype;

    /// <summary>The player's own faction.</summary>
    public int playergroup;

    /// <summary>The faction whose heroes were granted.</summary>
    public int selecttype;

    public int firstgrouptype;

    // Every faction that was ever chosen.
    readonly List<int> groupselectlist = [];

    /// <summary>The stages of that campaign.</summary>
    public Chapter Chapter => new(Math.Max(1, grouptype));

    public bool HasChosen => groupselectlist.Count > 0;

    public bool CheckGroup(int group) => groupselectlist.Contains(group);

    /// <summary>Only the campaign of the first faction pays its extra rewards.</summary>
    public bool CheckFirstHero() => firstgrouptype != 0 && firstgrouptype == grouptype;

    /// <summary>The heroes with whom a faction begins.</summary>
    public int[] HeroesOf(int group) =>
        [.. holdings.gamedata.getGroupSelectInfo(group).herolist.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)];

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

    /// <summary>The player's own faction from now on. Whoever stays with his flag has not used his order, and gets it back.</summary>
    public void RaiseFlag(int group)
    {
        if (selecttype != 0 && playergroup == group)
            holdings.Items.AddItem(ItemConfig.FactionChange, 1);
        playergroup = group;
    }

    /// <summary>Makes the faction's campaign current. Only the very first faction brings heroes, and a token to choose again.</summary>
    public void Add(int group)
    {
        if (!CheckGroup(group))
            groupselectlist.Add(group);
        (grouptype, opentype) = (group, 1);

        if (selecttype == 0)
        {
            Array.ForEach(HeroesOf(group), holdings.playermanager.AddPlayerInfo);
            selecttype = group;
            holdings.Items.AddItem(ItemConfig.FactionChange, 1);
        }
        SaveGroupList();
    }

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
