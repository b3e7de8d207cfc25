namespace Halvex;

/// <summary>The books that the player holds, and the hero who is to read them.</summary>
public class HeroExpPanel : HeroPart
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject none;
    public EnchantPrefabInfo[] ExpListinfo;
    public EnchantPrefabInfo Headinfo;
    public Text expname, expvalue, total;
    public Bar ExpAdd;

    public override void Show()
    {
        base.Show();
        UpdateExpItemList();
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        ExpListinfo.DescribeOnClick();
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "levelup_btn": HeroScreen.UpdateExpUseItemUI(max: false); break;
            case "levelupmax_btn": HeroScreen.UpdateExpUseItemUI(max: true); break;
            case "expbg_btn": Hide(); break;
        }
        UpdateExpItemList();
    }

    void UpdateExpItemList()
    {
        var (gained, whole) = Game.Heroes.ProgressOf(Hero);
        Headinfo.UpdateHeadUI(Hero.InfoId, showskin: true);
        expname.text = string.Format(ChineseConfig.Heroinfo[1], Look.Of(Hero).Name, Game.Heroes.LevelOf(Hero), Game.Role.level);
        (expvalue.text, ExpAdd.value) = ($"{gained}/{whole}", (float)gained / whole);

        var books = Game.Items.ChoiceItemList(AItem.ItemValueType.HeroEXP);
        books.Sort((a, b) => a.itemid - b.itemid);
        ExpListinfo.Fill(books, (cell, book) => cell.UpdateUI(book.itemid, book.itemcount));
        none.active = books.Count == 0;

        var (held, needed) = (Game.Menu.GetItemExp(books), Math.Max(0, whole - gained));
        total.text = $"兵书经验/下一级所需  {Util.GetCountValue(held)}/{needed}";
        total.color = Palette.Get(held < needed ? "cinnabar" : "ink-soft");
    }
}
