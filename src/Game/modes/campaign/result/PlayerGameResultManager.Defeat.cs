namespace Halvex;

// A lost stage: how strong both sides were, and the way to the nearest step that helps.
public partial class PlayerGameResultManager
{
    const float MuchStronger = 1.2f;

    // Bound by name from the document in assets/scenes.
    public SceneObject RemedyButton;
    public Text remedy;

    Remedy.Step step;

    void ShowDefeat(StageFight fight)
    {
        var team = Game.playermanager.GetPlayerInfo(fight.Team.Select(hero => hero.uuid));
        var strongest = HalvexGameProgess.StrongestTeam(Game.gamedata.getMapBaseinfo(fight.Stage).playercount);
        var own = Might.Of(team);
        StageLoseText.text = $"敌军{Might.OfEnemies(bout, Game.Holdings)}\n我军{own}";

        // To send others costs nothing, and the rematch leads through their choice.
        if (strongest.FightValue > own.FightValue * MuchStronger)
        {
            StageLoseText.text += "\n更强的几位还在营中，再战时换他们上。";
            return;
        }

        if (OfferStep(team))
            return;
        if (Game.Battle!.IsAutomatic)
            StageLoseText.text += "\n自动时众将各冲各的；改手动，等齐了再上。";
        StageLoseText.text += "\n去出征吧，经验和兵书都在那里。";
    }

    /// <summary>Shows the way to what makes the team stronger at once. False when there is nothing that the player can afford.</summary>
    bool OfferStep(IEnumerable<HalvexStruct.PlayerInfo> team)
    {
        step = new Remedy(Game.Holdings).For(team);
        var name = Game.gamedata.getPlayerBaseInfo(step.Hero.InfoId).name;
        (RemedyButton.active, remedy.text) = step.Kind switch
        {
            Remedy.Kind.Books => (true, $"{name}有兵书可读，能升级"),
            Remedy.Kind.Star => (true, $"{name}的残卷够升一星"),
            Remedy.Kind.Iron => (true, $"{name}的{step.Piece.name}还能强化"),
            _ => (false, ""),
        };
        return RemedyButton.active;
    }

    void TakeStep()
    {
        if (!Close())
            return;
        Game.Menu.Show();
        switch (step.Kind)
        {
            case Remedy.Kind.Books:
                Game.mainCityManager.wareHouseManager.Show();
                Game.mainCityManager.wareHouseManager.wareHouseItemManager.Open();
                break;
            case Remedy.Kind.Star:
                Game.Menu.pictureScrollManager.Show();
                Game.Menu.pictureScrollManager.pictureScrollLevelUp.UpdateUI(Game.Collections.Album.getPlayerPictureScrollInfo(step.Hero.InfoId));
                break;
            case Remedy.Kind.Iron:
                Game.Menu.forgeManager.UpdateSelect(new EquipTemplate(step.Piece));
                Game.Menu.forgeManager.Show();
                break;
        }
    }

    /// <summary>The same stage with a team that is chosen anew. Whoever turns back from that has his stamina again.</summary>
    void Rematch()
    {
        if (Close() && PayAgain())
            Game.loadingManager.GameStart(restart: false);
    }
}
