namespace Halvex;

/// <summary>A page of a <see cref="TipBook"/>.</summary>
public readonly record struct TipPage(Look Look, string Text);

/// <summary>A small book with one thing on each page. After the last comes the first, and before the first the last.</summary>
public class TipBook : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public Image slot, picture;
    public Text title, TipName, TipDesc, TipPage;

    List<TipPage> selectlist = [];
    int selectindex;

    public void Open(string heading, List<TipPage> pages)
    {
        if (pages.Count == 0)
            return;
        Show();
        title.text = heading;
        selectlist = pages;
        TurnTo(0);
    }

    protected override void OnCreate() => btns.OnClick(OnButtonClick);

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "tipnext_btn": TurnTo(selectindex + 1); break;
            case "tippro_btn": TurnTo(selectindex - 1); break;
            case "tipsclose_btn": Hide(); break;
        }
    }

    void TurnTo(int page)
    {
        var (look, text) = selectlist[selectindex = (page + selectlist.Count) % selectlist.Count];
        (slot.sprite, picture.sprite, TipName.text, TipName.color) = (look.Slot, look.Picture, look.Name, Look.InkOf(look.Quality));
        (TipDesc.text, TipPage.text) = (text, $"{selectindex + 1}/{selectlist.Count}");
    }
}
