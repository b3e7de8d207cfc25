using Halvex.Net;
using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>The abyss under the tower: a new lord every day, whom the tower's team strikes for a score.</summary>
public class AbyssManager : ManagerBase
{
    const int Lords = 6, Cat = 3001, LastPlaceShown = 100;
    const float CountSeconds = 0.8f;
    const string NoData = "<color=ink-soft><size=22>暂无数据</size></color>";

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject TipTitle, newBest, noTeam;
    public PetPrefabManager prefabManager;
    public SkinGiftPrefab skinGiftPrefab;
    public FightTeamInfo FightTeamInfo;
    public Text lordName, AbyssInfodesc, PlayerAbyssRankIdxDesc, PlayerAbyssRankPointDesc, PlayerAbyssRankLastPointDesc;
    public RedDot FinishTip;
    public AbyssRewardManager abyssRewardManager;
    public AbyssRankManager abyssRankManager;

    // The lord who is shown is the one who is fought.
    AbyssInfo abyssInfo;

    public AbyssDay Day { get; } = new();
    public AbyssTasks Tasks { get; } = new(Game.gamedata);

    public PlayerAbyssInfo playerAbyssInfo => Day.Saved;

    /// <summary>A reward is to be claimed, or the day's first fight to be fought.</summary>
    public bool Calls => Tasks.AnyFinished() || (playerAbyssInfo.abyssdaycount == 0 && Tower.GetPlayerClimbTowerHeroCount() > 0 && Util.GetHour() <= Today.end);

    static ClimbTowerManager Tower => Game.Menu.climbTowerManager;

    static AbyssInfo Today => Game.gamedata.getAbyssInfo(Util.GetDay() % Lords + 1);

    public void Init()
    {
        Day.LoadPlayerAbyssInfo();
        Tasks.LoadTaskInfo();
        TurnDay();
    }

    /// <summary>Comes before every opening, end of a fight and claim, for the game may have run past midnight.</summary>
    public void TurnDay()
    {
        Day.Turn();
        Tasks.UpdatePlayerReward(playerAbyssInfo, add: false);
    }

    public override void Show()
    {
        base.Show();
        TurnDay();
        abyssRankManager.Hide();
        abyssRewardManager.Hide();
        TipTitle.active = newBest.active = false;
        UpdateUI();
    }

    /// <summary>A fight counts for the day on which it ends, won or lost. A retreat keeps its damage, but is no fight.</summary>
    public void UpdateDamage(int damage, bool retreated = false)
    {
        Show();
        var isBest = Day.Record(damage, retreated);
        Tasks.UpdatePlayerReward(playerAbyssInfo, add: true);
        UpdateUI();

        var last = PlayerAbyssRankLastPointDesc;
        last.sceneObject.Animate(CountSeconds, share => last.text = Shown((int)Math.Round((double)damage * share))).InRealTime();
        World.Audio.Play(isBest ? "victory" : "reward");
        if (!isBest)
            return;
        newBest.Pop(CountSeconds);
        UpdateAbyssRank(damage);
    }

    public async void AbyssManagerGetRankList() => abyssRankManager.AnsysRankJson(await GetRankList());

    /// <summary>Takes the player's place from a reply of the backend, if it names one.</summary>
    public void TakePlace(string? reply)
    {
        if (WebReply.Read<int[]>(reply, read => read.Number("result") == 0 ? [read.Number("playeridx")] : []) is not [var place])
            return;
        Day.SetPlace(place);
        ShowPlace();
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        FinishTip.Ask(Tasks.AnyFinished);
        prefabManager.UpdateUI(Cat);
    }

    static string Shown(int value) => value == 0 ? NoData : $"{value}";

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "close_btn": Hide(); break;
            case "tips_btn": TipTitle.active = true; break;
            case "tipsclose_btn": TipTitle.active = false; break;
            case "rank_btn": abyssRankManager.Show(); break;
            case "reward_btn": abyssRewardManager.Show(); break;
            case "fight_btn": Fight(); break;
        }
    }

    void Fight()
    {
        var team = Tower.getPlayerClimbTowerList();
        if (!Game.alertManager.Refuses(Util.GetHour() > abyssInfo.end ? RtAlertInfo.TimeOut : team.Count == 0 ? RtAlertInfo.EmpeyTeamLimit : null))
            Game.OpenAbyssFightFightPlane(CreateAbyssFightMap(team), end => UpdateDamage(end.AbyssScore, end.GaveUp));
    }

    AbyssFight CreateAbyssFightMap(List<Hero> team) => new(abyssInfo, team, getAbyssTowerEnemyList(), Tower.GetMapEnemyAddInfo());

    List<Hero> getAbyssTowerEnemyList() => Lineup.Enemies(Game.gamedata.GetAbyssHeroInfos(abyssInfo.herolist));

    void UpdateUI()
    {
        abyssInfo = Today;
        skinGiftPrefab.UpdateHeroUI(abyssInfo.heroid);
        (lordName.text, AbyssInfodesc.text) = (abyssInfo.name, abyssInfo.desc);
        PlayerAbyssRankLastPointDesc.sceneObject.KillTweens();
        (PlayerAbyssRankPointDesc.text, PlayerAbyssRankLastPointDesc.text) = (Shown(playerAbyssInfo.abyssdamage), Shown(playerAbyssInfo.abysslastdamage));
        ShowPlace();
        FightTeamInfo.PlayerUpdateClimbTower();
        noTeam.active = Tower.GetPlayerClimbTowerHeroCount() == 0;
    }

    void ShowPlace() => PlayerAbyssRankIdxDesc.text = playerAbyssInfo.abyssidx > LastPlaceShown ? $"{LastPlaceShown}+" : Shown(playerAbyssInfo.abyssidx);

    // A report that fails is not sent again.
    async void UpdateAbyssRank(int damagevalue) => TakePlace(await UpdateRank(damagevalue));

    static Task<string?> GetRankList() => Game.web.Post(WebCall.AbyssRankList, ("accountid", Game.Role.accountid));

    static Task<string?> UpdateRank(int damagevalue)
    {
        var role = Game.Role;
        var entry = RankBoards.OwnEntry() with
        {
            fightvalue = damagevalue,
            leadlv = role.level,
            leadexp = int.CreateSaturating(role.exp),
            leadicon = Game.Menu.mainUIPlayerInfo._playericon,
        };
        return Game.web.Post(WebCall.AbyssRankUpdate, ("accountid", role.accountid), ("list", RecordJson.Write(entry)));
    }
}
