namespace Halvex;

/// <summary>The card of one goal: what it asks, and the points and the reward of its next claim.</summary>
public class ActivityProfabInfo : Component
{
    // Bound by name from the document in assets/scenes.
    public Text Name, Desc, Point, PointNote, ValueCount;
    public Image PointOut, frame;
    public Bar ValueSlider;
    public EnchantPrefabInfo[] Rewards;
    public SceneObject rewardbtn, finishbtn, waiting;

    public int activityid;

    public void UpdateUI(LimitActivityInfo row, ActivityGoals goals)
    {
        activityid = row.idx;
        (Name.text, Desc.text) = (row.name, row.desc);
        var (points, quality) = (row.addpoint, row.quality);
        if (ActivityGoals.IsSublimation(row))
        {
            var level = goals.NextSublimation(row);
            (points, quality) = (level.addpoint, level.quality);

            // The plainest quality's own colour is too pale for paper.
            Desc.text = string.Format(row.desc, ChangeColor(level.name, quality == 0 ? Name.color : GameConfig.colorlist[quality]));
        }
        (Point.text, PointOut.color, frame.sprite) = ($"{points}", GameConfig.colorlist[quality], SpriteBank.At($"card_{quality}"));
        Rewards.ShowRewards(RewardSlots.Filled((row.itemid, goals.NextReward(row).itemcount)));

        var (earned, status) = (goals[row.idx].rewardcount, goals[row.idx].finishtype);
        var next = status == ActivityStatus.Open ? earned + 1 : earned;
        (ValueCount.text, ValueSlider.value) = ($"{earned}/{next}", (float)earned / next);
        PointNote.text = status == ActivityStatus.Open ? "积分" : "积分已记";
        waiting.active = status == ActivityStatus.Open;
        rewardbtn.active = status == ActivityStatus.Claimable;
        finishbtn.active = status == ActivityStatus.Claimed;
    }

    public static string ChangeColor(string text, Color color) => $"<color=\"#{ColorToHex(color)}\">{text}</color>";

    public static string ColorToHex(Color color) => $"{ToByte(color.R):X2}{ToByte(color.G):X2}{ToByte(color.B):X2}{ToByte(color.A):X2}";

    static int ToByte(float share) => (int)MathF.Round(share * 255);

    // Nothing in the game calls this.
    public static Color HexToColor(string hex) => Color.Parse("#" + hex);
}
