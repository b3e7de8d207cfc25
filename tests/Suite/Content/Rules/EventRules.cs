/*
 * Holds the reward tables and their texts to rules that often reach across rows. Tasks and
 * AbyssRewards share a first set of checks and then get rules by type. The rungs of an activity
 * are measured against the points its goals can bring, which PointsOf adds up. Seasons are read as
 * a calendar in table order, closed by a last row that stands for the time after it.
 */
namespace Halvex.Tests.Content;

/// <summary>Tasks, sign-in, activities, gifts and the battle pass.</summary>
public class EventRules : Rules
{
    /// <summary>
    /// Growing is a value of a task's type. The other two are values of typevalue, the counter that
    /// a task listens to.
    /// </summary>
    const int Growing = 4, NoticesRead = 18, RunsBegun = 26;

    /// <summary>The counters of tasks that report a total. A task that listens to one opens again after its reward.</summary>
    static readonly int[] Totals = [21, 22, 23];

    protected override void Check()
    {
        CheckTasks();
        CheckActivities();
        CheckSeasons();
        SignIn.Needs(Ids.From(1, 31)).Pays(day => [(day.itemid, day.itemnum)], Rewards);
        Offers.Needs(344).Refers(gift => gift.descid, OfferTexts);
        OfferTexts.Written(text => [text.basedesc]).Formats(text => text.basedesc, _ => 1).Within(text => text.quality, 0, 5);
        MailTexts.Written(text => [text.desc]);
    }

    void CheckTasks()
    {
        // Both tables have these columns, so their texts, groups and four reward pairs are checked
        // alike. The ranges of type differ and follow after the loop.
        foreach (var tasks in new[] { Tasks, AbyssRewards })
        {
            tasks.Written(task => [task.name, task.desc])
                .Within(task => task.taskgroup, 1, 3)
                .Pays(task =>
                [
                    (task.rewarditemid1, task.rewarditemnum1), (task.rewarditemid2, task.rewarditemnum2),
                    (task.rewarditemid3, task.rewarditemnum3), (task.rewarditemid4, task.rewarditemnum4),
                ], Rewards);
        }

        var counted = Enum.GetValues<HalvexTaskManager.TaskType>();
        AbyssRewards.Within(task => task.type, 1, 4).Those(task => task.type != 1).Positive(task => [task.needvalue]);
        Tasks.Within(task => task.type, 1, 5)
            .Within(task => task.typevalue, (int)counted.Min(), (int)counted.Max())
            .Formats(task => task.desc, task => task.type == Growing ? 1 : 0)
            .Each(task => task.type == Growing || !Totals.Contains(task.typevalue), "this typevalue pays again and again unless type is 4");
        // Equal times are refused too, as they leave no window at all.
        Tasks.Those(task => task.type == 1).Each(meal => meal.timestart < meal.timeend, "timestart must come before timeend");
        Tasks.Those(task => task.type == 3).Positive(task => [task.needvalue]);
        // The two counters that a click can raise need a max other than 0. Other growing tasks may
        // leave it at 0.
        Tasks.Those(task => task.type == Growing)
            .Positive(task => [task.addvalue])
            .Each(task => task.desc.Contains("{0}"), "desc must show the next step as {0}")
            .Each(task => task.typevalue is not (NoticesRead or RunsBegun) || task.max != 0, "notices and runs begun cost no more than a click, so they need a max");
    }

    void CheckActivities()
    {
        int[] activities = [.. Enum.GetValues<ActivityType>().Select(activity => (int)activity)];
        // A new member of ActivityGroupType fails here until the table has a goal for it, and no
        // more than three goals may share one member.
        Events.Covers(goal => (ActivityGroupType)goal.type, Enum.GetValues<ActivityGroupType>())
            .Written(goal => [goal.name, goal.desc])
            .Formats(goal => goal.desc, goal => goal.type == (int)ActivityGroupType.Sublimation ? 1 : 0)
            .Within(goal => goal.activitytype, 1, 5)
            .Within(goal => goal.finishtype, 1, Enum.GetValues<ActivityFinishType>().Length)
            .Within(goal => goal.quality, 0, 5)
            .Positive(goal => [goal.max])
            .Pays(goal => [(goal.itemid, goal.itemnum)], AnyItem)
            .Each(goal => Events.Count(other => other.type == goal.type) <= 3, "a tab has room for three goals of one type");

        // A rung's type is the number of an activity, which goals keep in activitytype; a goal's
        // own type is its ActivityGroupType. If the goals of an activity bring 50 and 30 points, a
        // rung at 80 passes and one at 81 is refused.
        EventTotals.Covers(rung => (rung.type, rung.totalidx), Pairs(activities, [1]))
            .Unique(rung => (rung.type, rung.totalidx))
            .Each(rung => rung.needpoint <= PointsOf(rung.type), "all goals of its activity together bring fewer points")
            .Each(rung => rung.timelimit == 0 || rung.itemid3 != 0, "a timelimit shows itemid3")
            .Pays(rung =>
            [
                (rung.itemid1, rung.itemnum1), (rung.itemid2, rung.itemnum2), (rung.itemid3, rung.itemnum3), (rung.itemid4, rung.itemnum4),
            ], Rewards);
    }

    /// <summary>
    /// A goal with max 5 and addpoint 10 brings 50. For Sublimation, max is the id of a row in that
    /// table, whose totalpoint is taken as it stands, and addpoint is not read.
    /// </summary>
    int PointsOf(int activity) => Events.Where(goal => goal.activitytype == activity)
        .Sum(goal => goal.type == (int)ActivityGroupType.Sublimation ? Sublimation[goal.max].totalpoint : goal.max * goal.addpoint);

    void CheckSeasons()
    {
        Seasons.Written(season => [season.name, season.buydesc, season.quickdesc])
            .Dated(season => season.startTime, season => season.endTime)
            .Positive(season => [season.price])
            .Pays(season => [(season.itemid, season.itemcount)], AnyItem);
        // The last row is the fallback and does not follow on from the dates before it, so it is
        // left out. The others are compared with their neighbour in table order, and a row in the
        // wrong place fails like a real gap.
        var calendar = Seasons.SkipLast(1).ToList();
        Seasons.Holds(calendar.Zip(calendar.Skip(1)).All(pair => Follows(pair.First, pair.Second)), "the seasons leave no gap")
            .Holds(Seasons.Last().endTime.StartsWith("2999"), "the last row holds when no other does");
        // The position of a row must match its level: index 0 holds lv 1, so a row left out makes
        // the later ones fail.
        SeasonRewards.Holds(SeasonRewards.Index().All(level => level.Item.lv == level.Index + 1), "the levels count from 1, in order")
            .Pays(level =>
            [
                (level.itemid1, level.itemnum1), (level.itemid2, level.itemnum2),
                (level.vipitemid1, level.vipitemnum1), (level.vipitemid2, level.vipitemnum2),
            ], Rewards);

        // An end at 23:59:59 is followed by a start at 00:00:00 of the next day. A date that
        // cannot be read counts as a gap.
        static bool Follows(BattlePassListInfo one, BattlePassListInfo next) =>
            DateTime.TryParse(one.endTime, out var end) && DateTime.TryParse(next.startTime, out var start) && start == end.AddSeconds(1);
    }
}
