using Halvex.Net;

namespace Halvex;

// The race as it stands. A list comes every second, so drawing it closes nothing and restarts nothing.
public partial class LongBoatManager
{
    public const int dismax = 1200;
    const int MostCheers = 10;
    const float DrumSeconds = 2, MarkerLane = 11;

    // Bound by name from the document in assets/scenes.
    public SceneObject BasicPlane, RankPlane, FinishPlane, DisTipPlane, joinButton, runButton, cheerButton;
    public Text GroupName, GroupSpeed, GroupPlayerCount, GroupEncourage, standing, prize;
    public Graphic GroupBg;
    public Image[] GroupDisTip;
    public LongBoatRankRow[] RankPlaneDescs, arrivals;
    public ListNotice notice;
    public Countdown countdown;
    public River river;

    // The boat in front comes first.
    List<LongBoatInfo> longBoatInfos = [];

    SaveWatch save;
    bool wasConnected;

    /// <summary>Null while the race isn't known.</summary>
    LongBoatStatue? longBoatStatue => isTold ? Rower.State : null;

    protected override void OnFrame()
    {
        if (wasConnected != Game.netMgr.isConnect)
        {
            wasConnected = Game.netMgr.isConnect;
            isTold &= wasConnected;
            UpdateLongBoatUI();
        }

        // A device that has slept may wake in another race, and no pushed list says so.
        if (isTold && askedRace != RaceOnTheClock)
            AskForRace();
        if (save.HasChanged())
            UpdateOwnPart();
    }

    string PrizeNews => Rower.RowsForPrize ? "今日的彩头，随邮件送到。" : Rower.HasJoined ? "今日的彩头，头一场已经给过了。" : "没上船，彩头也就没份。";

    static List<LongBoatInfo> ToldBoats =>
    [
        .. Game.sceneMgr.hxdata.hXDataLongBoat.GetLongBoatInfoList().Where(boat => Rower.IsBoat(boat.group)).DistinctBy(boat => boat.group)
            .OrderByDescending(boat => boat.distance).ThenBy(boat => boat.time),
    ];

    public void UpdateLongBoatUI()
    {
        if (ToldBoats.Find(boat => boat.group == Rower.OwnBoat).enemyhp >= 1)
            FightPirate();
        else
            Rower.FightTime = 0;
        if (!sceneObject.visible)
            return;
        longBoatInfos = isTold ? ToldBoats : [];

        notice.Show(isTold ? ListState.Filled : Game.netMgr.isConnect ? ListState.Waiting : ListState.Offline);
        BasicPlane.active = longBoatStatue == LongBoatStatue.Wait;
        RankPlane.active = DisTipPlane.active = longBoatStatue == LongBoatStatue.Move;
        FinishPlane.active = longBoatStatue == LongBoatStatue.Finish;
        Content.alpha = isTold ? 1 : 0;
        UseItemPlane.active &= RankPlane.active;
        countdown.sceneObject.Get<Text>().text = TimeLeft();
        UpdateBoats();
        UpdateBasicUI();
        UpdateRankUI();
        UpdateFinishUI();
        UpdateOwnPart();
        UpdateTargets();
    }

    void UpdateBoats()
    {
        var lead = longBoatInfos.Count > 0 ? longBoatInfos[0].distance : 0;
        river.Flow(lead, LongBoatPrefabManager.GlideSeconds);
        foreach (var rider in Riders)
        {
            var boat = longBoatInfos.Find(boat => boat.group == rider.playerGroup);
            if (boat.group == 0)
            {
                rider.sceneObject.active = false;
                continue;
            }

            rider.UpdateUI(boat, isOwn: boat.group == Rower.OwnBoat);
            if (longBoatStatue is LongBoatStatue.Move or LongBoatStatue.Finish)
                rider.ShowStanding(longBoatInfos.IndexOf(boat) + 1, lead - boat.distance, rows: boat is { enemyhp: < 1, distance: < dismax });
            else
                rider.HideStanding();
        }
    }

    void UpdateBasicUI()
    {
        var boat = longBoatInfos.Find(boat => boat.group == playerGroup);
        foreach (var rider in Riders)
            rider.ShowBoarding(BasicPlane.active, viewed: rider.playerGroup == playerGroup);
        (GroupName.text, GroupBg.color) = (LongBoatRankRow.NameOf(boat.group), GameConfig.groupcolor[boat.group]);
        (GroupSpeed.text, GroupEncourage.text) = (LongBoatRankRow.SpeedOf(boat), $"{boat.quickcount * 10}%");
        GroupPlayerCount.text = $"{boat.playercount}";
    }

    void UpdateRankUI()
    {
        RankPlaneDescs.Fill(longBoatInfos, ShowRank);
        GroupDisTip.Fill(longBoatInfos, (marker, boat) => (marker.color, marker.sceneObject.position) = (GameConfig.groupcolor[boat.group], MarkerPlace(boat)));
    }

    // A lane for each boat, as on the river, or in a close race one marker would hide the rest.
    Vector2 MarkerPlace(LongBoatInfo boat) =>
        new(LongBoatPrefabManager.PlaceOn(DisTipPlane.size.X, boat.distance), MarkerLane * ((Rower.Boats + 1) / 2f - boat.group));

    void UpdateFinishUI()
    {
        arrivals.Fill(longBoatInfos, ShowRank);
        prize.text = PrizeNews;
    }

    void ShowRank(LongBoatRankRow row, LongBoatInfo boat) => row.Show(boat, isOwn: boat.group == Rower.OwnBoat);

    // All that follows the saved game.
    void UpdateOwnPart()
    {
        var hasAllCheers = longBoatInfos.Find(boat => boat.group == Rower.OwnBoat).quickcount >= MostCheers;
        joinButton.active = BasicPlane.active && Rower.MayJoin;
        runButton.active = RankPlane.active && Rower.MayJoin;
        cheerButton.active = isTold && Rower.MayCheer && !(BasicPlane.active && hasAllCheers);
        standing.text = !isTold || joinButton.active || runButton.active || cheerButton.active ? ""
            : !Rower.HasJoined ? "下一场请早"
            : playerLongBoatInfo.encouragecount > 0 ? "已上船，已助威" : "已上船";
        UpdateItemCount();
    }

    void UpdateItemCount()
    {
        foreach (var (place, cell) in UseItem.Index())
        {
            var itemid = ItemOf((LongBoatUseItemType)place);
            cell.UpdateUI(itemid, Game.Items.GetPlayerItemCount(itemid));
            cell.Count.text = Util.GetCountValue(cell.ItemCount);
            cell.ShowName();
        }
    }

    string TimeLeft()
    {
        var second = RaceTimetable.SecondAt(Util.GetTimeStampSecond());
        return longBoatStatue switch
        {
            LongBoatStatue.Wait => $"{Util.GetLongBoatRemain(Math.Max(0, -second))}后开船",
            LongBoatStatue.Move => $"已划了{Util.GetLongBoatRemain(Math.Max(0, second))}",
            LongBoatStatue.Finish => $"下一场{Util.GetLongBoatRemain(second < 0 ? -second : RaceTimetable.Every - second)}后开船",
            _ => "十分钟一场",
        };
    }

    void Drum()
    {
        if (longBoatStatue != LongBoatStatue.Move)
            return;
        World.Audio.Play("boat-drum");
        foreach (var rider in Riders)
            rider.Stroke();
    }
}
