namespace Halvex;

/// <summary>The settings' dialog for gift codes.</summary>
public class CDKPlane : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public TextField Input;

    readonly Redeemer redeemer;

    public CDKPlane() => redeemer = new(whenUsed: RtAlertInfo.CDKLIMIT, redeemed: Hide);

    public void Init() => btns.OnClick(OnButtonClick);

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
            case "cdkconfirm_btn" when Input.text.Trim() == "": Game.alertManager.ShowAlertType(RtAlertInfo.CDKNoWork); break;
            case "cdkconfirm_btn": redeemer.GetCDK(Input.text); break;
            case "cdkcancel_btn": Hide(); break;
        }
    }

    // Nothing in the game calls this.
    public void AnsysItemJson(string text) => redeemer.AnsysItemJson(text);
}
