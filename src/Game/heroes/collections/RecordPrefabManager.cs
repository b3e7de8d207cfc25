namespace Halvex;

/// <summary>A record as a group portrait. Those who are not owned stand in it as shadows.</summary>
public class RecordPrefabManager : ManagerBase
{
    const int Grounds = 6;

    // Bound by name from the document in assets/scenes.
    public Text TitleName, TitleLVText;
    public Image[] PlayerIdles;
    public Image IdleBg;
    public Bar SliderLv;
    public SceneObject Tip;

    public int Recordidx;

    public void UpdateUI(PlayerRecordInfo record)
    {
        var row = Game.gamedata.getRecordInfo(Recordidx = record.recordidx);
        (TitleName.text, TitleLVText.text) = (string.Join('\n', row.name.ToCharArray()), $"{record.totallv}/{row.lvmax}");
        SliderLv.value = (float)record.totallv / row.lvmax;
        IdleBg.sprite = Game.gameresource.MainUI.LoadImage($"Scene_{Recordidx % Grounds + 1}_1");
        Tip.active = Game.Heroes.Records.CanLevel(record);
        PlayerIdles.Fill(RecordStore.HeroesOf(row), (figure, heroid) =>
        {
            var hero = Game.playermanager.getPlayerInfoForHeroID(heroid);
            (figure.sprite, figure.color) = (Look.Idle(heroid, hero.useskin).FirstOrDefault(), hero.InfoId != 0 ? Color.White : Palette.Get("ink-soft"));
        });
    }
}
