namespace Halvex;

/// <summary>The card of a hero or of an archery skill.</summary>
public class PlayerCardManager : ManagerBase
{
    const float SweepReach = 240, SweepSeconds = 2;

    // Bound by name from the document in assets/scenes.
    public Image ground, playericon, Picon, bgout;
    public Graphic namebg;
    public Text playername, playerlevel, playerfight, playerreborn;
    public SceneObject LevelPlate, playerselect, Tips, NewTips, LockMask, bgoutlight;
    public StarBar Starts;

    // What is shown; 0 where it does not apply.
    public int herouuid, heroid, SkillId, SkillLevel;

    /// <summary>1 when the skill card can be raised now.</summary>
    public int lelvelup;

    /// <summary>What the hero's next breakthrough takes; empty when the player lacks any of it.</summary>
    public readonly List<PlayerItemInfo> brokenitemlist = [];

    Tween tweener;

    static HalvexData Tables => Game.gamedata;

    public void UpdateUI(HalvexStruct.PlayerInfo info)
    {
        ShowHero(Look.Of(info), info.InfoId, info.ProfessionID, info.level, info.star);
        herouuid = info.uuid;
        (playerfight.text, playerreborn.text) = ($"{info.fightvalue}", info.reborn > 0 ? $"+{info.reborn}" : "");
    }

    /// <summary>A hero as the tables have him, but for the portrait that the player has given him.</summary>
    public void UpdateBaseUI(PlayerBaseInfo info) =>
        ShowHero(Look.Of(info).Wearing(Game.playermanager.getPlayerInfoForHeroID(info.id).useicon), info.id, info.basicpro, info.level, info.star);

    /// <summary>A card of the collection: locked at level 0, and with a red dot when it can be raised.</summary>
    public void UpdateArrowSkillCardInfoUI(PlayerArrowSkillCardInfo info)
    {
        UpdateArrowSkillCardInfoUI(info.cardid, info.level, newcard: info.level == 0 ? 1 : 0);
        if (info.level != 0)
            CheckArrowBroken();
    }

    /// <summary>A <paramref name="newcard"/> other than 0 is shown locked.</summary>
    public void UpdateArrowSkillCardInfoUI(int cardid, int cardlevel, int newcard)
    {
        var card = Tables.getArrowSkillCardInfo(cardid);
        Begin(card.id != 0 ? Look.Of(card) : default);
        (SkillId, SkillLevel) = (cardid, cardlevel);
        LockMask.active = newcard != 0;
        Picon.sprite = card.IsActive ? Game.gameresource.Player.LoadImage("common_icon_energy") : null;
        UpdateArrowStar(cardlevel);
    }

    /// <summary>The fight value takes the place of the level.</summary>
    public void UpdatePlayerFight(bool show)
    {
        (playerfight.sceneObject.active, playerlevel.sceneObject.active) = (show, !show);
        LevelPlate.active = (show ? playerfight : playerlevel).text != "";
    }

    public void UpdatePlayerSelect(bool show) => playerselect.active = show;

    /// <summary>Lights the red dot when the hero can break through.</summary>
    public void CheckBroken()
    {
        UpdateBrokenCount(Game.playermanager.GetPlayerInfo(herouuid).star);
        Tips.active = brokenitemlist.Count > 0;
    }

    public void UpdateBrokenCount(int star)
    {
        brokenitemlist.Clear();
        if (Game.Heroes.Stars.CostOf(heroid, star) is var cost && Game.Items.CheckPlayerItemList(cost))
            brokenitemlist.AddRange(cost);
    }

    public void UpdatePlayerStar(int star)
    {
        Starts.ShowHero(star);
        UpdateBgOutLight();
    }

    public void UpdateArrowStar(int star)
    {
        Starts.ShowLevel(star);
        UpdateBgOutLight();
    }

    public void HideTween()
    {
        tweener.Kill();
        bgoutlight.active = false;
    }

    /// <summary>Every update starts from a blank card.</summary>
    void Begin(Look look)
    {
        Show();
        herouuid = heroid = SkillId = SkillLevel = lelvelup = 0;
        brokenitemlist.Clear();
        playerlevel.text = playerfight.text = playerreborn.text = "";
        LevelPlate.active = playerselect.active = Tips.active = NewTips.active = LockMask.active = false;

        look.ShowIn(playericon, portraitMargin: 0, margin: 9);
        (ground.sprite, bgout.sprite, namebg.color, playername.text) = (look.Card, look.CardFrame, look.Color, look.Name);
    }

    void ShowHero(Look look, int id, int profession, int level, int star)
    {
        Begin(look);
        heroid = id;
        Picon.sprite = Look.Kind(Tables.getProfessionInfo(profession));
        playerlevel.text = level > 0 ? string.Format(ChineseConfig.PlayerInfo[0], level) : "";
        UpdatePlayerFight(false);
        UpdatePlayerStar(star);
    }

    void CheckArrowBroken()
    {
        var price = Tables.getArrowSkillCardItemInfo(SkillLevel);
        var pages = Game.Items.GetPlayerItemCount(Tables.getArrowSkillCardInfo(SkillId).brokenid);
        Tips.active = price.next != 0 && pages >= price.itemcount && Game.Role.CheckDiamond(price.price);
        lelvelup = Tips.active ? 1 : 0;
    }

    // A light sweeps over a card that has reached the flames.
    void UpdateBgOutLight()
    {
        HideTween();
        if (!Starts.Marks.Flames)
            return;
        (bgoutlight.active, bgoutlight.position) = (true, new(-SweepReach, 0));
        tweener = bgoutlight.MoveXTo(SweepReach, SweepSeconds).Eased(Ease.Linear).Looped().InRealTime();
    }

    // Nothing in the game calls these.

    int star = 1;   // the next one that the preview shows

    /// <summary>Shows the next of all ratings at each call, with its number in place of the name.</summary>
    public void test()
    {
        star = star > Breakthrough.TopStar ? 1 : star;
        playername.text = $"{star}";
        UpdatePlayerStar(star++);
    }

    public void ShowCardMask() => LockMask.active = true;
    public void HideCardMask() => LockMask.active = false;
    public void ShowNewTips() => NewTips.active = true;
    public void HideNewTips() => NewTips.active = false;
}
