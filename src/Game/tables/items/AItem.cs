namespace Halvex;

/// <summary>Anything that can be granted, counted or shown as an item. The store keeps one for each id, and everybody shares it.</summary>
public abstract class AItem
{
    public enum ItemType { Stuff, Item, Broken, Equip, Hero, Skin, Profession, ArrowSkill }

    /// <summary>What a plain item is for; All is only a filter.</summary>
    public enum ItemValueType
    {
        All, DoubleGold, DoubleExp, HeroEXP, Power, BrokenEXP, Prove, Enchant, Jewel,
        EnchantBox = 14,
        WeaponBrokenItem = 17, EnchantRandomBox, EquipBox, LinkExp,
        GroupRestart = 22, EnchantSelectBox, UseItemSilver, UseItemGold, WenGuanRestart, ZhanShiRestart,
    }

    /// <summary>Tells it from the others in a list: its id, or a piece's own index.</summary>
    public virtual int Key => GetItemID();

    public abstract ItemType GetItemType();
    public abstract string GetItemName();
    public abstract string GetItemDesc();
    public abstract int GetItemID();
    public abstract int GetItemQuality();

    /// <summary>The count that was set last. Heroes, skins and cards are always one.</summary>
    public virtual int GetItemCount() => 1;

    public virtual void SetItemCount(int count) { }
}
