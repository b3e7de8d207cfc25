namespace Halvex;

/// <summary>The showcase: one item on a large card, which may lie face down until the player turns it.</summary>
public class EquipEffectManager : ManagerBase
{
    const int Back = 0, Front = 1;
    const float FlashReach = 80, dutationtime = 1, flashdutationtime = 1, TurnSeconds = 0.5f, RockDegrees = 12;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] Planes;
    public SceneObject equiplight, equipflash, EquipPlane, Mask;
    public Image bgout, equipiconbg, equipicon, EquipHead;
    public Graphic namebg;
    public Text equipname, equipLevel;
    public StarBar EquipIconStar;
    public SceneObject? FreeMark;   // on a piece that the next start melts

    public AItem? _aitem;
    public AItem.ItemType itemtype = AItem.ItemType.Equip;

    /// <summary>The card lies face down, or is still being turned.</summary>
    public bool recruitopen;

    Tween tweener2;
    bool turning;

    static HalvexData Tables => Game.gamedata;

    public void UpdateUIInfo(AItem aitem, bool hideplayer)
    {
        Begin(Front);
        (_aitem, itemtype) = (aitem, aitem.GetItemType());
        switch (aitem)
        {
            case EquipTemplate piece: ShowPiece(piece.GetItemInfo(), hideplayer); break;
            case HeroTemplate hero: ShowHero(hero.GetHeroInfo()); break;
            case BrokenTemplate fragment: ShowFragments(fragment.GetItemInfo()); break;
            default: Show(Look.Of(aitem), aitem is StuffTemplate or ItemTemplate ? $"{aitem.GetItemCount()}" : ""); break;
        }
    }

    /// <summary>A model under its own name and picture, as the catalogue shows it.</summary>
    public void UpdateModelUI(EquipTemplate model)
    {
        Begin(Front);
        (_aitem, itemtype) = (model, AItem.ItemType.Equip);
        Show(Look.Of(model), "");
    }

    public void UpdateEquipStarUI(int star) => EquipIconStar.ShowLevel(star);

    /// <summary>Lays the card face down, where it rocks until it is turned.</summary>
    public void RecruitResult()
    {
        Rest(Back);
        recruitopen = Planes[Front].awaited = true;
        tweener2 = Planes[Back].TurnTo(RockDegrees, TurnSeconds).Eased(Ease.InOut).Looped(thereAndBack: true).InRealTime();
    }

    public void OpenRecruit()
    {
        if (!recruitopen || turning)
            return;
        tweener2.Kill();
        turning = true;
        tweener2 = sceneObject.ScaleTo(Vector2.UnitY, TurnSeconds).Eased(Ease.In).InRealTime().Then(() =>
        {
            Planes.ShowOnly(Front);
            tweener2 = sceneObject.ScaleTo(1, TurnSeconds).InRealTime().Then(() => Rest(Front));
        });
    }

    public override void Hide()
    {
        base.Hide();
        Rest(Front);
    }

    void Begin(int plane)
    {
        Show();
        Rest(plane);
        EquipPlane.active = Mask.active = false;
        FreeMark?.active = false;
        EquipIconStar.Hide();
    }

    /// <summary>Stops whatever moves, and shows that side.</summary>
    void Rest(int plane)
    {
        tweener2.Kill();
        equiplight.KillTweens();
        recruitopen = turning = equiplight.active = equipflash.active = false;
        (sceneObject.scale, Planes[Back].rotation) = (Vector2.One, 0);
        Planes.ShowOnly(plane);
    }

    void Show(Look look, string amount)
    {
        look.ShowIn(equipicon, portraitMargin: 12, margin: 18);
        (bgout.sprite, equipiconbg.sprite, namebg.color) = (look.Card, look.Slot, look.Color);
        (equipname.text, equipLevel.text) = (look.Name, amount);
    }

    // The card tells the grade, its picture and the ground behind that the model.
    void ShowPiece(EquipInfo piece, bool hideplayer)
    {
        var (look, grade) = (Look.Of(piece), Tables.getEquipIconInfo(piece.part, piece.star));
        Show(look with { Quality = grade.quality, Name = grade.name }, string.Format(ChineseConfig.PlayerInfo[0], Math.Max(1, piece.level)));
        equipiconbg.sprite = look.Slot;
        UpdateEquipStarUI(grade.star);
        StartFlash(FlashReach, dutationtime);

        FreeMark?.active = piece.equipplayerid == 0 && !PieceDescription.IsForged(piece) && !hideplayer;
        EquipPlane.active = piece.equipplayerid != 0 && !hideplayer;
        if (EquipPlane.active)
            EquipHead.sprite = Look.Of(Game.playermanager.GetPlayerInfo(piece.equipplayerid)).Picture;
    }

    // One who is owned already comes as his fragments.
    void ShowHero(PlayerBaseInfo hero)
    {
        var owned = Game.playermanager.getPlayerInfoForHeroID(hero.id);
        Show(Look.Of(hero).Wearing(owned.useicon), owned.InfoId != 0 ? $"{Tables.getBrokenInfo(hero.brokenid).targetcount}" : "");
    }

    void ShowFragments(BrokenInfo fragment)
    {
        var look = Look.Of(_aitem!) with { Name = fragment.name };
        Show(look.Wearing(Game.playermanager.getPlayerInfoForHeroID(fragment.targetid).useicon), $"{fragment.count}");
    }

    void StartFlash(float to, float seconds)
    {
        tweener2.Kill();
        (equipflash.active, equipflash.position) = (true, new(-FlashReach, 0));
        tweener2 = equipflash.MoveXTo(to, seconds).Eased(Ease.Linear).Looped().InRealTime();
    }

    // Nothing in the game calls these.

    /// <summary>A talent card comes face down.</summary>
    public void UpdateArrowSKillUI(int arrowid, int itemcount)
    {
        Begin(Back);
        (_aitem, itemtype) = (Tables.getAItemInfo(arrowid), AItem.ItemType.ArrowSkill);
        Show(Look.Of(Tables.getArrowSkillCardInfo(arrowid)), itemcount > 1 ? $"{itemcount}" : "");
    }

    /// <summary>For a prize: rays turn behind it and a flash runs over it, also while the clock is held.</summary>
    public void UpdateEquipType()
    {
        StartFlash(FlashReach / 2, flashdutationtime);
        equiplight.KillTweens();
        (equiplight.active, equiplight.rotation) = (true, 0);
        equiplight.TurnTo(360, dutationtime).Eased(Ease.Linear).Looped().InRealTime();
    }

    public void ShowMask(bool hasequip) => Mask.active = !hasequip;
}
