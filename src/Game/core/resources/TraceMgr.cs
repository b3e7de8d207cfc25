namespace Halvex;

/// <summary>An overlay with the last lines that the download queue has logged. It has lines only once it is asked to build them.</summary>
public class TraceMgr : Component
{
    public Text textPrefab;
    public SceneObject traceBtn, traceLayer;

    readonly List<Text> textList = [];

    public void Init()
    {
        traceBtn.OnClick(_ => TraceBtnClick());
        Close();
    }

    public void Close() => traceLayer.active = false;

    public void TraceBtnClick() => traceLayer.active = !traceLayer.active;

    /// <summary>The newest line is the lowest.</summary>
    public void Log(string trace)
    {
        Engine.Log.Info(trace);
        for (var i = 0; i < textList.Count; i++)
            textList[i].text = i + 1 < textList.Count ? textList[i + 1].text : trace;
    }

    // Nothing in the game calls these.

    public bool IsShow() => traceLayer.active;

    /// <summary>Builds as many lines as fit, and offers the button that shows them.</summary>
    public void SetData(int canvasHeight)
    {
        var pitch = (int)textPrefab.fontSize;
        for (var i = 0; pitch > 0 && i < canvasHeight / pitch; i++)
        {
            var line = Documents.Copy(textPrefab, traceLayer);
            line.sceneObject.position = new(0, -i * pitch);
            line.sceneObject.size = line.sceneObject.size with { Y = pitch + 3 };
            line.sceneObject.active = true;
            textList.Add(line);
        }
        traceBtn.active = true;
    }

    public void Open() => traceLayer.active = true;
    public void Clear() => textList.ForEach(line => line.text = "");
}
