namespace Halvex;

/// <summary>A hero who has gathered enough experience in a stage takes up his next profession as his action ends.</summary>
public sealed class Promotions(Battle battle)
{
    List<int> offered = [];

    /// <summary>The hero for whose choice the battle waits.</summary>
    public PlayerInfo? Candidate { get; private set; }

    /// <summary>The player's answer. One that wasn't offered, or comes too late, is ignored.</summary>
    public void SelectPro(int profession) => Answer(profession, byHand: true);

    /// <summary>True when the action can't end before the player has chosen.</summary>
    internal bool Offer(PlayerInfo hero)
    {
        if (battle.Type != HalvexManager.GameType.Normal || hero.PlayerMoveType != PlayerType.Player)
            return false;
        var profession = battle.Tables.getProfessionInfo(hero.PlayerProfession);
        offered = battle.Tables.GetSkillids(profession.zhaungzhi).FindAll(id => id != 0);
        if (hero.PlayerNextEXP == 0 || hero.PlayerEXP < hero.PlayerNextEXP || offered.Count == 0)
            return false;

        if (profession.canchange != 1 || battle.IsAutomatic)
        {
            Promote(hero, OwnRoad(hero), byHand: false);
            return false;
        }
        Candidate = hero;
        battle.Report(new BattleReport.PromotionOffered(hero, offered));
        return true;
    }

    internal void ChooseByItself() => Answer(OwnRoad(Candidate!), byHand: false);

    void Answer(int profession, bool byHand)
    {
        if (Candidate is not { } hero || battle.Loop.Result != null || !offered.Contains(profession))
            return;
        Candidate = null;
        Promote(hero, profession, byHand);
        battle.Referee.EndTurn(hero);
    }

    int OwnRoad(PlayerInfo hero)
    {
        var row = battle.Tables.getPlayerBaseInfo(hero.PlayerId);
        return new[] { row.professionid2, row.professionid3, row.professionid4 }.FirstOrDefault(offered.Contains, offered[0]);
    }

    void Promote(PlayerInfo hero, int profession, bool byHand)
    {
        hero.PlayerAutoSkillList.Clear();
        hero.UpdateProInfo(hero.PlayerMoveType, profession);
        hero.PlayerStrengthenLevelUp(battle.Points.atklevel, battle.Points.deflevel);
        battle.Leader.Keep(hero);
        battle.Report(new BattleReport.Promoted(hero, byHand));
    }
}
