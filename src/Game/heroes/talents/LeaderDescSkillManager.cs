namespace Halvex;

/// <summary>One talent card in full: what it does, what its next level costs, and whether it comes along.</summary>
public class LeaderDescSkillManager : ManagerBase
{
    const int LevelUp = 1, Equip = 2, Unload = 3, Spells = 6;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject ManaPlane, LevelPlane, TipPlane;
    public EnchantPrefabInfo Cards;
    public Image piece;
    public Bar pieces;
    public Text Name, level, Desc, ManaDesc, cooldown, BrokenCount, TipName, TipDesc, TipPage;
    public PriceTag LevelPrice;
    public ArrowSpellPrefabManager ArrowSpellPrefabManager;

    LeaderSkillManager screen;
    int _selectcardid, selectindex;

    static TalentStore Talents => Game.Collections.Talents;

    public void Init(LeaderSkillManager owner)
    {
        screen = owner;
        btns.OnClick(OnButtonClick);
    }

    public override void Show()
    {
        base.Show();
        TipPlane.active = false;
    }

    public void UpdateUI(PlayerArrowSkillCardInfo talent)
    {
        Show();
        var card = Game.gamedata.getArrowSkillCardInfo(_selectcardid = talent.cardid);
        Cards.UpdateArrowSKillUI(talent);
        Cards.HideName();
        (Name.text, Name.color) = (card.name, GameConfig.colorlist[card.quality]);
        var figures = Talents.NextLevel(card.id).next != 0 ? card.FiguresAt(talent.level + 1) : "";
        var next = figures != "" ? $"<color=#00ff00>下一级：{figures}</color>\n" : "";
        Desc.text = $"{card.EffectAt(talent.level)}\n{next}{Game.gamedata.ComposeDesc(card)}".TrimEnd();
        (ManaPlane.active, ManaDesc.text, cooldown.text) = (card.IsActive, $"{card.mana}", $"{card.skillcd}");
        level.text = talent.level > 0 ? $"LV:{talent.level}" : "尚未悟得";
        ShowPrice(card);

        btns[Spells].active = card.tip != 0;
        btns[LevelUp].active = screen.Trainer.HasPiecesToRise(card.id);
        btns[Unload].active = Talents.CheckEquip(card.id);
        btns[Equip].active = !Talents.CheckEquip(card.id) && talent.level > 0;
    }

    public void Celebrate()
    {
        World.Audio.Play("star-up");
        Cards.sceneObject.Bump();
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "levelup_btn": Ask(screen.LevelUpArrowAcitiveCard); break;
            case "equip_btn": Ask(screen.AddArrowAcitiveCard); break;
            case "unload_btn": Ask(screen.RemoveArrowAcitiveCard); break;
            case "skilltips_btn": ShowSpell(0); break;
            case "tipnext_btn": ShowSpell(selectindex + 1); break;
            case "tippro_btn": ShowSpell(selectindex - 1); break;
            case "cardtipsclose_btn": TipPlane.active = false; break;
            default: Hide(); break;
        }
    }

    void Ask(Action<int> change)
    {
        change(_selectcardid);
        UpdateUI(Talents.getPlayerArrowSkillCardInfo(_selectcardid));
    }

    void ShowPrice(ArrowSkillCardInfo card)
    {
        var (price, held) = (Talents.NextLevel(card.id), screen.Trainer.PiecesOf(card.id));
        LevelPlane.active = price.next != 0;
        if (!LevelPlane.active)
            return;
        (BrokenCount.text, pieces.value) = ($"{held}/{price.itemcount}", (float)held / price.itemcount);
        LevelPrice.Show(Price.Diamonds(price.price));
        LevelPrice.sceneObject.active = price.price > 0;
        piece.sprite = Look.Of(Game.gamedata.getAItemInfo(card.brokenid)).Picture;
    }

    void ShowSpell(int page)
    {
        var selectlist = Game.gamedata.getArrowSpellCardListIdInfo();
        selectindex = (page + selectlist.Count) % selectlist.Count;
        var spell = Game.gamedata.getArrowSpellCardInfo(selectlist[selectindex]);
        ArrowSpellPrefabManager.UpdateArrowSpellUI(spell.id);
        (TipPlane.active, TipPage.text, TipName.text, TipDesc.text) = (true, $"{selectindex + 1}/{selectlist.Count}", spell.name, spell.desc);
    }
}
