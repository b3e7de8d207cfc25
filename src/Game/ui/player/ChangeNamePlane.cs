namespace Halvex;

/// <summary>Sells the player a new name.</summary>
public class ChangeNamePlane : ManagerBase
{
    const int Price = 100;  // gold

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public TextField Input;
    public Text PriceText;

    public void Init()
    {
        btns.OnClick(OnButtonClick);
        PriceText.text = $"{Price}";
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
        if (name == "" || !Game.Role.ConsumeGold(Price))
        {
            Game.alertManager.ShowAlertType(name == "" ? RtAlertInfo.SameName : RtAlertInfo.NoGold);
            return;
        }
        Game.Role.nickname = name;
        Game.Menu.mainUIPlayerInfo.UpdateUI();
        Hide();
    }
}
