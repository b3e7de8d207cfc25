namespace Halvex;

/// <summary>Takes each kind of reward where it belongs: heroes and skins to the roster, everything else to the inventory.</summary>
public class RewardRoad(HalvexData tables, HalvexPlayerManager roster, PlayerItemManager inventory)
{
    /// <returns>What has come: for a hero who was here already, his fragments.</returns>
    public List<PlayerItemInfo> Grant(IEnumerable<PlayerItemInfo> rewards)
    {
        List<PlayerItemInfo> items = [], joined = [];
        foreach (var reward in rewards.Where(reward => reward.itemid != 0))
        {
            switch (tables.getAItemInfo(reward.itemid))
            {
                case EquipTemplate equipment: items.Add(new(ItemConfig.ForgeMaterial, WorthOf(equipment))); break;
                case HeroTemplate hero: GrantCopies(hero.GetHeroInfo(), reward.itemcount, items, joined); break;
                case SkinTemplate skin: GrantLook(skin.GetItemInfo()); joined.Add(reward); break;
                case not null: items.Add(reward); break;
            }
        }
        inventory.AddItem(items);
        return [.. joined, .. items];
    }

    /// <summary>Unlike in a list, a new hero comes once whatever the count, and a skin goes into the bag.</summary>
    public void Grant(int itemid, int count)
    {
        switch (itemid == 0 ? null : tables.getAItemInfo(itemid))
        {
            case EquipTemplate equipment: inventory.AddItem(ItemConfig.ForgeMaterial, WorthOf(equipment)); break;
            case HeroTemplate hero when !roster.CheckHeroId(hero.GetItemID()): roster.AddPlayerInfo(hero.GetItemID()); break;
            case HeroTemplate hero: inventory.AddItem(new[] { FragmentsOf(hero.GetHeroInfo(), count) }); break;
            case not null: inventory.AddItem(itemid, count); break;
        }
    }

    // Equipment is melted down on arrival, and pays once whatever the count.
    static int WorthOf(EquipTemplate equipment) => equipment.GetItemInfo().changenum;

    void GrantCopies(PlayerBaseInfo hero, int copies, List<PlayerItemInfo> items, List<PlayerItemInfo> joined)
    {
        if (copies > 0 && !roster.CheckHeroId(hero.id))
        {
            roster.AddPlayerInfo(hero.id);
            joined.Add(new(hero.id, 1));
            copies--;
        }
        if (copies > 0)
            items.Add(FragmentsOf(hero, copies));
    }

    PlayerItemInfo FragmentsOf(PlayerBaseInfo hero, long copies) =>
        new(hero.brokenid, int.CreateSaturating(copies * tables.getBrokenInfo(hero.brokenid).targetcount));

    void GrantLook(SkinInfo look)
    {
        if (look.icontype == 1)
            roster.AddPlayerSkin(look.id, look.heroid);
        else
            roster.AddPlayerIcon(look.id, look.heroid);
    }
}
