namespace Halvex;

/// <summary>The sprite banks that ship with the game.</summary>
public class HalvexResources
{
    public readonly SpriteVaultable
        Floor = new(nameof(Floor)), Player = new(nameof(Player)), Head = new(nameof(Head)), Skill = new(nameof(Skill)),
        Idle = new(nameof(Idle)), Equip = new(nameof(Equip)), Kapai = new(nameof(Kapai)), Skin = new(nameof(Skin)),
        Item = new(nameof(Item)), Pet = new(nameof(Pet)), MainUI = new(nameof(MainUI)),
        Actor = new(nameof(Actor)), Campaign = new(nameof(Campaign));

    public HalvexResources() => Current = this;

    /// <summary>Those of the running game.</summary>
    public static HalvexResources Current { get; private set; }

    public void Init() =>
        Array.ForEach([Floor, Player, Head, Skill, Idle, Equip, Kapai, Skin, Item, Pet, MainUI, Actor, Campaign], bank => bank.Init());

    /// <summary>Downloaded sprites replace those of the same name. The pets take none.</summary>
    public void LoadSprite(ResourcesMgr resources)
    {
        (string Set, SpriteVaultable Bank)[] banks =
        [
            ("skin", Skin), ("item", Item), ("skill", Skill), ("floor", Floor), ("player", Player),
            ("head", Head), ("idle", Idle), ("equip", Equip), ("kapai", Kapai), ("mainUI", MainUI),
        ];
        foreach (var (set, bank) in banks)
        {
            if (resources.getSpriteList(set) is { } sprites)
                bank.AddImage(sprites);
        }
    }
}
