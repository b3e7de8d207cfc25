namespace Halvex.Forge.Tables;

/// <summary>The calendar of the battle pass: four seasons a year without a gap, and a last one that holds when no other does.</summary>
static class Seasons
{
    const int Years = 74, Months = 3;
    const string DateFormat = "yyyy/MM/dd HH:mm:ss";
    const string Offer = "花三百美玉，本季右边一列的赏赐也归你。";

    static readonly DateTime FirstSpring = new(2026, 3, 1);

    static readonly (string Name, string Greeting)[] Year =
    [
        ("春耕令", "开春了，该翻的翻，该种的种。"),
        ("夏练令", "三伏天练兵，汗比敌人多。"),
        ("秋收令", "谷子进仓，账房先生笑出了声。"),
        ("冬藏令", "大雪封门，正好清点家底。"),
    ];

    public static TableFile File() =>
        TableFile.Of("battlepasslist", Enumerable.Range(0, Years * Year.Length).Select(Season).Append(Evergreen()));

    static BattlePassListInfo Evergreen() => Season(Years * Year.Length) with
    {
        name = "常青令",
        startTime = new DateTime(2000, 1, 1).ToString(DateFormat),
        endTime = new DateTime(3000, 1, 1).AddSeconds(-1).ToString(DateFormat),
        buydesc = $"历书翻完了，日子照过。{Offer}",
    };

    static BattlePassListInfo Season(int index)
    {
        var (name, greeting) = Year[index % Year.Length];
        var start = FirstSpring.AddMonths(index * Months);
        return new()
        {
            id = index + 1,
            name = name,
            price = 300,
            startTime = start.ToString(DateFormat),
            endTime = start.AddMonths(Months).AddSeconds(-1).ToString(DateFormat),
            buydesc = greeting + Offer,
            quickdesc = "看一次告示，补满这一级。",
            quickcount = 1,
            itemid = Goods.MilitiaRoll,
            itemcount = 1,
            itemmax = 100,
        };
    }
}
