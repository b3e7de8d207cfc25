namespace Halvex;

/// <summary>A hero as an item.</summary>
public sealed class HeroTemplate(PlayerBaseInfo info) : AItem
{
    public override ItemType GetItemType() => ItemType.Hero;
    public override string GetItemName() => info.name;
    public override string GetItemDesc() => "将领：" + info.name;
    public override int GetItemID() => info.id;
    public override int GetItemQuality() => info.quality;

    /// <summary>What an item's card shows of him. Faction, profession and the rest are in the table's row.</summary>
    public PlayerBaseInfo GetHeroInfo() => new()
    {
        id = info.id,
        name = info.name,
        iconid = info.iconid,
        quality = info.quality,
        brokenid = info.brokenid,
        open = info.open,
        hp = info.hp,
        atk = info.atk,
        intell = info.intell,
        def = info.def,
        res = info.res,
        skin = info.skin,
        technique = info.technique,
        hpadd = info.hpadd,
        atkadd = info.atkadd,
        intelladd = info.intelladd,
        defadd = info.defadd,
        resadd = info.resadd,
        techniqueadd = info.techniqueadd,
        star = info.star,
        level = info.level,
    };
}
