namespace Halvex.Workshop;

/// <summary>Takes lines of tiles from the clipboard, and shows how they begin before they are imported.</summary>
public class TileImport : ManagerBase
{
    const int ShownLines = 6, ShownLetters = 20;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public Text DataInfo, count;

    public Action<string>? onImport;

    string pasted = "";

    public override void Show()
    {
        base.Show();
        Paste();
    }

    protected override void OnCreate() => btns.OnClick(OnButtonClick);

    void OnButtonClick(SceneObject widget)
    {
        if (widget.name == "paste_btn")
            Paste();
        else
            Hide();
        if (widget.name == "import_btn")
            onImport?.Invoke(pasted);
    }

    void Paste()
    {
        pasted = World.Device.ReadClipboard().TrimEnd();
        var lines = pasted.Split('\n');
        DataInfo.text = string.Join('\n', lines.Take(ShownLines).Select(line => LogReader.Legible(line, ShownLetters)));
        count.text = pasted == "" ? "剪贴板是空的" : $"剪贴板里有{lines.Length}行";
    }
}
