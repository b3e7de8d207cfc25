namespace Halvex.Workshop;

/// <summary>The texts of the shop prototype.</summary>
public static class LangueConfig
{
    public static readonly string[] SellTypeString = ["非常容易销售出去", "容易销售出去", "卖的还不错", "难以销售出去", "这个很难销售出去", "基本上就是摆设"];

    public static readonly string[] RewardString = ["角色体力+", "佣兵攻击力+", "雇佣费折扣+", "狂热的几率+", "回复速度+", "雇佣佣兵数+"];

    /// <summary>A customer's parting words.</summary>
    public static readonly string[] RankResult = ["谢谢你，我会经常来光顾的。", "或许你要试试看多准备一些货物！"];
}
