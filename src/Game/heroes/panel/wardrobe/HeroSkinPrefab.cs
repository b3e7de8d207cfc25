namespace Halvex;

/// <summary>One look in the wardrobe: a skin with its bonus, or the dress of a profession.</summary>
public class HeroSkinPrefab : ManagerBase
{
    /// <summary>Life, attack and defence in ChineseConfig.ProfessionSkillfulInfo.</summary>
    static readonly int[] BonusLines = [0, 1, 3];

    // Bound by name from the document in assets/scenes.
    public Flipbook playericon;
    public Image bgout;
    public Text playername, remark;
    public Text[] values;
    public SceneObject selectbtn, worn, locked;

    public int skinid;      // or a profession's id
    public AItem.ItemType itemType;

    /// <param name="id">A skin or a profession.</param>
    /// <param name="owned">Of a skin: the hero has it.</param>
    /// <param name="useskin">What he wears now.</param>
    public void UpdateUI(int id, bool owned, int useskin)
    {
        var isSkin = Game.gamedata.getAItemInfo(id) is SkinTemplate;
        var (skin, profession) = (Game.gamedata.getSkinInfo(id), Game.gamedata.getProfessionInfo(id));
        var look = isSkin ? new Look(null, skin.quality, skin.name) : new Look(null, 0, profession.name);

        (skinid, itemType) = (id, isSkin ? AItem.ItemType.Skin : AItem.ItemType.Profession);
        (playername.text, playername.color, bgout.sprite) = (look.Name, isSkin ? look.Color : Palette.Get("ink"), look.Card);
        (worn.active, locked.active) = (useskin == (isSkin ? id : 0), isSkin && !owned);
        selectbtn.active = !worn.active;
        remark.text = !isSkin ? "本职的装束" : owned ? "点图细看" : "商城有售，点图细看";
        ShowIdle(isSkin ? Look.Idle(skin.heroid, id) : Look.Idle(profession));
        values.Fill(isSkin ? BonusLines : [], (text, line) => text.text = string.Format(ChineseConfig.ProfessionSkillfulInfo[line], skin.addition));
    }

    void ShowIdle(Sprite[] frames) => playericon.Play(frames, playericon.period);
}
