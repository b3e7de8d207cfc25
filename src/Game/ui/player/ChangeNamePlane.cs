namespace Halvex;

/// <summary>Sells the player a new name.</summary>
public class ChangeNamePlane : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public TextField Input;
    public PriceTag PriceText;

    public void Init()
    {
        btns.OnClick(OnButtonClick);
        PriceText.Show(Price.Gold(NameSale.Price));
    }

    public override void Show()
    {
        base.Show();
        Input.text = "";
        Input.Edit();
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "changeconfirm_btn": Rename(Input.text.Trim()); break;
            case "changecancel_btn": Hide(); break;
        }
    }

    void Rename(string name)
    {
        if (Game.alertManager.Refuses(new NameSale(Game.Role).Buy(name)))
            return;
        Game.Menu.mainUIPlayerInfo.UpdateUI();
        Hide();
    }
}
