using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>The roster: one record for each hero that the player owns. Records go in and out as copies.</summary>
public partial class HalvexPlayerManager(Holdings holdings)
{
    public const int TicketsForRetired = 4;     // each

    const string Key = "playerlist";
    const int TopQuality = 5, TopStar = 13, ArenaTeamSize = 6, UuidOffset = 100;

    static readonly Hero Nobody = (Hero)RecordJson.Blank(typeof(Hero));

    // By uuid. A plain dictionary on purpose: a new hero takes the place of the one removed last.
    readonly Dictionary<int, Hero> Playerlist = [];
    int playerindex;

    // The strongest hero he has ever had. The value never falls, even when that hero's does.
    int fightuuid, fightvalue;

    public void Init() => LoadPlayerList();

    void LoadPlayerList()
    {
        if (World.Preferences.GetDocument<PlayerInfoList>(Key) is { } saved)
        {
            playerindex = saved.playerindex == 0 ? 1000 : saved.playerindex;
            Log.Info($"playerindex {playerindex}");
            foreach (var hero in saved.list.Where(hero => hero.InfoId != 0))
            {
                NoteStrength(hero);
                Playerlist.TryAdd(hero.uuid, WithinBounds(hero));
            }
        }
        SavePlayerList();
    }

    public void SavePlayerList() =>
        World.Preferences.KeepDocument(Key, () => new PlayerInfoList { playerindex = playerindex, list = [.. Playerlist.Values] });

    public int GetPlayerCount() => Playerlist.Count;

    public List<int> GetPlayerUUIDList() => [.. Playerlist.Keys];

    /// <summary>The hero of that uuid, or a record of zeros.</summary>
    public Hero GetPlayerInfo(int playeruuid) => Playerlist.GetValueOrDefault(playeruuid, Nobody);

    public List<Hero> GetPlayerInfo(IEnumerable<int>? playeruuidlist) =>
        [.. (playeruuidlist ?? []).Where(Playerlist.ContainsKey).Select(uuid => Playerlist[uuid])];

    public List<Hero> GetPlayerList() => [.. Playerlist.Values];

    /// <summary>The chosen heroes; everybody when none is chosen.</summary>
    public List<Hero> GetSelectPlayerList(List<int>? listselect) => listselect is { Count: > 0 } ? GetPlayerInfo(listselect) : GetPlayerList();

    public List<Hero> GetPlayerBasicproList(int basicpro) =>
        [.. Playerlist.Values.Where(hero => holdings.gamedata.CheckProfessionBasic(hero.ProfessionID, basicpro))];

    public bool CheckHeroId(int heroid) => Playerlist.Values.Any(hero => hero.InfoId == heroid);

    public Hero getPlayerInfoForHeroID(int heroid) => Playerlist.Values.FirstOrDefault(hero => hero.InfoId == heroid, Nobody);

    public int getFightValue() => fightvalue;

    public int getFightHeroid() => GetPlayerInfo(fightuuid).InfoId;

    /// <summary>Grants a hero by its id in the tables, unless the player has it.</summary>
    public void AddPlayerInfo(int playerid)
    {
        if (CheckHeroId(playerid))
            return;
        var recruit = Recruited(Nobody with { InfoId = playerid });
        Put(recruit with { star = recruit.quality == TopQuality ? 8 : 1 });
        holdings.Lottery.ReloadAdList();
        holdings.Heroes.UpdatePlayerActivity();
    }

    /// <summary>Grants a prepared hero, always with one star, unless the player has it.</summary>
    public void AddPlayerListInfo(Hero playerinfo)
    {
        if (!CheckHeroId(playerinfo.InfoId))
            Put(Recruited(playerinfo) with { star = 1 });
    }

    public void UpdatePlayerInfo(Hero playerinfo) => Change(playerinfo.uuid, _ => playerinfo);

    /// <summary>Keeps what a unit has gained in battle. A unit that is not in the roster joins it.</summary>
    public void UpdatePlayerListInfo(PlayerInfo unit)
    {
        var known = Playerlist.ContainsKey(unit.UUID);
        if (!known)
            Log.Info($"add {unit.UUID}");
        Put(GetPlayerInfo(unit.UUID) with
        {
            uuid = unit.UUID,
            InfoId = unit.PlayerId,
            ProfessionID = unit.PlayerProfession,
            proexp = unit.PlayerEXP,
            autoatk = known ? unit.PlayerAutoATKType : 0,
            autoskill = [.. unit.PlayerAutoSkillList],
        });
    }

    public void UpdatePlayerFightvalue(int playeruuid, int playerfightvalue)
    {
        if (Change(playeruuid, hero => hero with { fightvalue = playerfightvalue }))
            NoteStrength(Playerlist[playeruuid]);
    }

    /// <summary>Brings the heroes of older versions up to date, and returns those who have left the game.</summary>
    public List<Hero> ExchangeEquipList()
    {
        var gone = Retire();
        var renumbered = holdings.gamedata.getOpenEquipInfoList();
        PlayerEquipInfo Renumber(PlayerEquipInfo piece) =>
            renumbered.TryGetValue(piece.equipid, out var row) ? piece with { equipid = row.id } : piece;

        foreach (var hero in GetPlayerList())
            Playerlist[hero.uuid] = WithQuality(hero) with { equiplist = [.. hero.equiplist.Select(Renumber)] };
        SavePlayerList();
        return gone;
    }

    // Each is paid for in recruit tickets. It may be the table that is wrong, so nobody goes before the game is kept in a file.
    List<Hero> Retire()
    {
        var open = holdings.gamedata.getOpenHeroInfoList();
        var gone = GetPlayerList().FindAll(hero => open.Count > 0 && !open.ContainsKey(hero.InfoId) && hero.InfoId != Collections.LeaderHeroId);
        if (gone.Count == 0 || !World.Preferences.KeepAsReplaced())
            return [];
        gone.ForEach(hero => Playerlist.Remove(hero.uuid));
        holdings.Items.AddItem(ItemConfig.RecruitTicket, TicketsForRetired * gone.Count);
        return gone;
    }

    PlayerBaseInfo RowOf(Hero hero) => holdings.gamedata.getPlayerBaseInfo(hero.InfoId);

    Hero WithinBounds(Hero hero) => hero with
    {
        ProfessionID = hero.ProfessionID == 0 ? RowOf(hero).basicpro : hero.ProfessionID,
        star = Math.Clamp(hero.star, 1, TopStar),
        level = Math.Max(1, hero.level),
        proexp = Math.Max(0, hero.proexp),
        quality = Math.Clamp(hero.quality, 0, TopQuality),
    };

    Hero WithQuality(Hero hero)
    {
        if (hero.quality != 0 && hero.basicquality != 0)
            return hero;
        var born = RowOf(hero).quality;
        return hero with { quality = hero.star >= 9 ? TopQuality : hero.quality != 0 ? hero.quality : born, basicquality = born };
    }

    Hero Recruited(Hero hero)
    {
        var row = RowOf(hero);
        return WaitingLooks.HandTo(Whole(hero)) with
        {
            uuid = NextUuid(),
            ProfessionID = row.basicpro,
            proexp = 0,
            level = 1,
            quality = row.quality,
            basicquality = row.quality,
        };
    }

    // A unit that joins from a battle brings its own uuid, which the counter has not seen.
    int NextUuid()
    {
        do
            playerindex++;
        while (Playerlist.ContainsKey(playerindex + UuidOffset));
        return playerindex + UuidOffset;
    }

    void NoteStrength(Hero hero)
    {
        if (hero.fightvalue >= fightvalue)
            (fightuuid, fightvalue) = (hero.uuid, hero.fightvalue);
    }

    /// <summary>False, and nothing happens, when there is no such hero.</summary>
    bool Change(int uuid, Func<Hero, Hero> change)
    {
        if (!Playerlist.TryGetValue(uuid, out var hero))
            return false;
        Put(change(hero));
        return true;
    }

    void Put(Hero hero)
    {
        Playerlist[hero.uuid] = Whole(hero);
        SavePlayerList();
    }

    // A record built by hand may lack its arrays.
    static Hero Whole(Hero hero) =>
        hero with { skins = hero.skins ?? [], icons = hero.icons ?? [], equiplist = hero.equiplist ?? [], autoskill = hero.autoskill ?? [] };

    // Nothing in the game calls these.

    public void ClearPlayerList()
    {
        Playerlist.Clear();
        SavePlayerList();
    }

    public List<Hero> getArenaFightList() => [.. Playerlist.Values.Take(ArenaTeamSize)];
    public void AddFreePlayerList(Hero playerinfo) => AddPlayerListInfo(playerinfo);

    public void UpdatePlayerBasicInfo(Hero playerinfo) => Change(playerinfo.uuid, hero =>
        hero with { ProfessionID = playerinfo.ProfessionID, proexp = playerinfo.proexp, equiplist = playerinfo.equiplist });
}
