namespace Halvex;

/// <summary>The narration with which the story opens.</summary>
public static class LanguageConfig
{
    public static readonly string[] GameIntroduce =
    [
        "卖草鞋的小贩刘备——刘玄德，乃汉王朝王室后裔，胸怀大志。。。\t",
        "文武全才的英雄人物关羽——关云长，为了谋生，改做幼儿园教师。\t",
        "勇猛无比的大汉张飞——张翼德，百般无聊，为街头一霸。\t",
        "一日，一只大桃从街上滚滚而过，张飞拼命追赶。。。\t",
        "刘备，关羽哪肯放过这等美味，\t",
        "哈哈。。。味道真是鲜美\t",
        "。。。三人桃园结义。。。\t",
        "从此三位英杰踏上了血与火的征程。。。\t",
    ];
}
