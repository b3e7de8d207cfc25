namespace Halvex;

/// <summary>How something appears in a cell or on a card. A portrait fills its frame; any other picture floats in it.</summary>
public readonly record struct Look(Sprite? Picture, int Quality, string Name, bool IsPortrait = false)
{
    static HalvexData Tables => HalvexData.Current;
    static HalvexResources Banks => HalvexResources.Current;

    public Color Color => GameConfig.colorlist[Quality];
    public Color InkColor => InkOf(Quality);

    public Sprite? Slot => SpriteBank.At($"slot_{Quality}");
    public Sprite? Card => SpriteBank.At($"card_{Quality}");
    public Sprite? CardFrame => SpriteBank.At($"card_frame_{Quality}");

    /// <summary>The colour of a quality, light enough to be read on lacquer.</summary>
    public static Color NameColor(int quality)
    {
        var (red, green, blue, _) = GameConfig.colorlist[quality];
        return new((red + 1) / 2, (green + 1) / 2, (blue + 1) / 2);
    }

    /// <summary>The colour of a quality, dark enough to be read on paper.</summary>
    public static Color InkOf(int quality)
    {
        const float Shade = 0.7f;
        var (red, green, blue, _) = GameConfig.colorlist[quality];
        return new(red * Shade, green * Shade, blue * Shade);
    }

    public static Look Of(AItem item) => item switch
    {
        StuffTemplate stuff => new(Banks.Item.LoadImage($"stuff_{stuff.GetItemInfo().icon}"), item.GetItemQuality(), item.GetItemName()),
        ItemTemplate plain => Of(plain.GetItemInfo()),
        BrokenTemplate fragment => Of(fragment.GetItemInfo()),
        EquipTemplate piece => Of(piece.GetItemInfo()),
        HeroTemplate hero => Of(hero.GetHeroInfo()),
        SkinTemplate skin => Of(skin.GetItemInfo()),
        ArrowSkillTemplate card => Of(card.GetArrowSkillCardInfo()),
        _ => throw new ArgumentException($"{item.GetItemType()} has no look."),
    };

    public static Look Of(PlayerBaseInfo hero) => new(Banks.Head.LoadImage($"head_{hero.iconid}"), hero.quality, hero.name, IsPortrait: true);

    /// <summary>An owned hero has the quality that he has reached, and the portrait that he has put on.</summary>
    public static Look Of(HalvexStruct.PlayerInfo hero) =>
        Of(Tables.getPlayerBaseInfo(hero.InfoId)).Wearing(hero.useicon) with { Quality = hero.quality };

    public static Look Of(ArrowSkillCardInfo card) => new(Emblem(card.icon), card.quality, card.name);

    /// <summary>A piece keeps the shape of its model, and grows finer with each star.</summary>
    public static Look Of(EquipInfo piece) => new(
        piece.open != 0 ? Gear($"{piece.icon}_{Tables.getEquipIconInfo(piece.part, piece.star).icon}") : Banks.Equip.LoadImage(piece.icon),
        piece.quality, piece.name);

    /// <summary>The face of a hero or of a skin, by its item id.</summary>
    public static Look Face(int itemid) => Tables.getAItemInfo(itemid) is var item && item is SkinTemplate ? Of(item).Wearing(itemid) : Of(item);

    public static Sprite? Emblem(int icon) => Banks.Item.LoadImage($"skillicon_{icon}");

    public static Sprite? Gear(object icon) => Banks.Item.LoadImage($"iconset_{icon}");

    /// <summary>The frames in which a hero stands and breathes: in that skin, or for 0 in his own.</summary>
    public static Sprite[] Idle(int heroid, int useskin = 0) => Banks.Skin.Frames(FramesOf(heroid, useskin));

    /// <summary>The same figure three times as large, 450 x 480. Most have a single frame.</summary>
    public static Sprite[] Actor(int heroid, int useskin = 0) => Banks.Actor.Frames(FramesOf(heroid, useskin));

    /// <summary>The frames of a soldier of that profession; none for one that the table lacks.</summary>
    public static Sprite[] Idle(ProfessionInfo profession) => Banks.Idle.Frames($"idle_{profession.idleicon}_");

    /// <summary>The sign of a profession's kind.</summary>
    public static Sprite? Kind(ProfessionInfo profession) => profession.protype != 0 ? Banks.Player.LoadImage($"Picon_{profession.protype}") : null;

    /// <summary>With the portrait of that skin; any other id changes nothing.</summary>
    public Look Wearing(int skinid) => Tables.getAItemInfo(skinid) is SkinTemplate skin
        ? this with { Picture = Banks.Skin.LoadImage($"skin_{skin.GetItemInfo().icon}"), IsPortrait = true }
        : this;

    /// <summary>The number under which the pictures of that hero stand, in that skin or for 0 in his own.</summary>
    public static int Costume(int heroid, int useskin) => Tables.getSkinInfo(useskin != 0 ? useskin : Tables.getPlayerBaseInfo(heroid).skin).idle;

    static string FramesOf(int heroid, int useskin) => $"skin_{Costume(heroid, useskin)}_";

    static Look Of(ItemInfo item) =>
        new(item.moneytype != 0 ? Banks.Equip.LoadImage(item.icon) : Banks.Item.LoadImage($"item_{item.icon}"), item.quality, item.name);

    static Look Of(BrokenInfo fragment)
    {
        var hero = Tables.getPlayerBaseInfo(fragment.targetid);
        return hero.id != 0
            ? Of(hero).Wearing(hero.skin) with { Quality = fragment.quality }
            : new(Banks.Head.LoadImage($"head_{fragment.icon}"), fragment.quality, fragment.name, IsPortrait: true);
    }

    // A skin is shown as the whole figure, a portrait as the face.
    static Look Of(SkinInfo skin) => new(
        Banks.Skin.LoadImage(skin.icontype == 1 ? $"skin_{skin.icon}_1" : $"skin_{skin.icon}"),
        skin.quality, Tables.getPlayerBaseInfo(skin.heroid).name, IsPortrait: true);
}
