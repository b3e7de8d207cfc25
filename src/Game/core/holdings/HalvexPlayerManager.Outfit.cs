namespace Halvex;

// What the heroes wear: equipment, skins and portraits.
public partial class HalvexPlayerManager
{
    /// <summary>Puts a piece on. Whether it fits is the equipment store's business.</summary>
    public RtAlertInfo? EquipUp(int equipid, int equipidx, int playeruuid)
    {
        var piece = new PlayerEquipInfo { equipidx = equipidx, equipid = equipid };
        return Change(playeruuid, hero => hero with { equiplist = [piece, .. hero.equiplist] }) ? null : RtAlertInfo.HeroNoExist;
    }

    /// <summary>Takes off and returns the piece of that index, and all of that id that an older save knows by id alone.</summary>
    public List<PlayerEquipInfo> EquipUnload(int equipid, int equipidx, int playeruuid)
    {
        var meant = GetPlayerInfo(playeruuid).equiplist
            .ToLookup(piece => piece.equipidx != 0 ? piece.equipidx == equipidx : piece.equipid == equipid);
        Change(playeruuid, hero => hero with { equiplist = [.. meant[false]] });
        return [.. meant[true]];
    }

    /// <summary>Tells the activities how many heroes wear enough pieces of one enchant set.</summary>
    public void UpdatePlayerEnchantActivity()
    {
        var sets = Playerlist.Values.Select(LargestEnchantSet).ToList();
        holdings.Report(ActivityFinishType.EnchantPart, goal => sets.Count(pieces => pieces >= goal.star));
    }

    /// <summary>The portraits that the player may choose: each hero's own, then those won for that hero.</summary>
    public List<int> GetPlayerIconList() => [.. Playerlist.Values.SelectMany(hero => hero.icons.Prepend(hero.InfoId))];

    public bool CheckSkinId(int skinid) => Playerlist.Values.Any(hero => hero.skins.Contains(skinid));

    /// <summary>Every hero owns the skin in which the tables show him.</summary>
    public bool CheckSkinId(int skinid, int uuid) => GetPlayerInfo(uuid).skins.Contains(skinid) || IsOwnSkin(skinid, uuid);

    public bool CheckIconId(int uuid, int iconid) => GetPlayerInfo(uuid).icons.Contains(iconid);

    public void AddPlayerSkin(int skinid, int heroid) => AddLook(new() { heroid = heroid, id = skinid, skin = true });

    public void AddPlayerIcon(int iconid, int heroid) => AddLook(new() { heroid = heroid, id = iconid });

    /// <summary>Wears an owned skin, and the portrait of the next id with it. 0 is the hero's own look.</summary>
    public void UsePlayerSkin(int skinid, int playeruuid)
    {
        if (skinid != 0 && !CheckSkinId(skinid, playeruuid))
            return;
        Change(playeruuid, hero => hero with { useskin = skinid });
        UsePlayerIcon(skinid == 0 || IsOwnSkin(skinid, playeruuid) ? 0 : skinid + 1, playeruuid);
    }

    public void UsePlayerIcon(int iconid, int playeruuid)
    {
        if (iconid == 0 || CheckIconId(playeruuid, iconid))
            Change(playeruuid, hero => hero with { useicon = iconid });
    }

    bool IsOwnSkin(int skinid, int uuid) => skinid != 0 && skinid == RowOf(GetPlayerInfo(uuid)).skin;

    void AddLook(WonLook look)
    {
        if (CheckHeroId(look.heroid))
            Put(look.AddedTo(getPlayerInfoForHeroID(look.heroid)));
        else
            WaitingLooks.Keep(look);
    }

    int LargestEnchantSet(HalvexStruct.PlayerInfo hero) => hero.equiplist
        .Select(holdings.Collections.Equipment.PieceOf)
        .Where(piece => piece.enchantid != 0)
        .CountBy(piece => piece.enchantid)
        .Select(set => set.Value)
        .DefaultIfEmpty()
        .Max();
}
