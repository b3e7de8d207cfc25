namespace Halvex;

/// <summary>The page of the seven rebirths of the hero's kind of profession. Those that he has been through are coloured.</summary>
public class HeroRebornManager : HeroPart
{
    // Bound by name from the document in assets/scenes.
    public Text DescText, count, advice;

    public void UpdateUI()
    {
        var (hero, kind) = (Hero, Tables.getProfessionInfo(Hero.ProfessionID).protype);
        var rows = Tables.getRebornDescList().FindAll(row => kind != 0 && row.type == kind);
        var lines = rows.Select(row => hero.reborn >= row.reborncount ? Dyed(row.desc) : row.desc);
        DescText.text = $"{Dyed(rows.LastOrDefault().name)}\n\n{string.Join('\n', lines)}";
        count.text = hero.reborn is >= 1 and <= Breakthrough.TopRebirth ? $"{GameConfig.bignum[hero.reborn - 1]}转" : "未转";
        advice.text = Breakthrough.RebirthRefusal(hero) is { } refusal ? Tables.getAlertInfo((int)refusal).desc : "十三星已满，可在“属性”页轮回。";
    }

    static string Dyed(string text) => string.Format(ChineseConfig.TextColor[1], text);
}
