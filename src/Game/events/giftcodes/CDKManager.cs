namespace Halvex;

/// <summary>Knows the batches of gift codes that this game has redeemed, and has a window for them in the city.</summary>
public class CDKManager : Component
{
    const string Key = "cdklist";

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public TextField Input;

    readonly Redeemer redeemer;
    int[] playercdklist = [];

    public CDKManager() => redeemer = new(whenUsed: RtAlertInfo.CDKUsed, redeemed: Close);

    public void Init() => SaveCDKList(LoadCDKList());

    public void Show()
    {
        sceneObject.active = true;
        Input.text = "";
        Input.Edit();
    }

    public void Close() => sceneObject.active = false;

    public bool CheckCDK(int keyid) => playercdklist.Contains(keyid);

    public void AddCDK(int keyid) => SaveCDKList([.. playercdklist, keyid]);

    protected override void OnCreate() => btns.OnClick(OnButtonClick);

    static int[] LoadCDKList() => World.Preferences.GetDocument<CDKlist>(Key)?.cdkid ?? [];

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "close_btn": Close(); break;
            case "cdk_btn": redeemer.GetCDK(Input.text); break;
        }
    }

    void SaveCDKList(int[] keyids) => World.Preferences.SetDocument(Key, new CDKlist { cdkid = playercdklist = [.. keyids.Distinct()] });

    // Nothing in the game calls this.
    public void AnsysItemJson(string text) => redeemer.AnsysItemJson(text);
}

public static partial class HalvexStruct
{
    public class CDKlist
    {
        public int[] cdkid = [];
    }
}
