namespace Halvex;

/// <summary>A seat at the card table, with the clock of its turn.</summary>
public class PlayerCardPrefab : Component
{
    const int scetime = 10;                 // steps of the clock in a second
    const float reptime = 1f / scetime;
    const float SpeechSeconds = 1.8f;
    const string outcontent = "第{0}名";

    // How far from the middle what somebody says still fits.
    const float SpeechReach = 200;

    // Bound by name from the document in assets/scenes.
    public SceneObject ScalePlane, SelectPlane, BoomPlane, IconPlane, CardNumPlane, OutTip, Bubble, Words;
    public Image OutPlane, Icon;
    public Text Name, CardNum, OutRank, Speech;

    int count, max;
    float runvalue;     // the share of the turn that a step takes

    public bool select { get; private set; }

    /// <summary>The seat is out of the game.</summary>
    public bool finish { get; private set; }

    public void Init()
    {
        BoomPlane.scale = new(3);
        BoomPlane.Throb(4);
    }

    /// <summary>Somebody sits down for a new game.</summary>
    public void Seat(string name, Sprite? portrait)
    {
        HideScale();
        finish = false;
        (Name.text, Icon.sprite, IconPlane.alpha) = (name, portrait, 1);
        OutTip.active = Bubble.active = SelectPlane.active = false;
    }

    public void ShowCards(int count) => (CardNum.text, CardNumPlane.active) = ($"{count}", !finish);

    public void Fall(int rank)
    {
        HideScale();
        finish = true;
        IconPlane.alpha = 0.35f;
        OutRank.text = string.Format(outcontent, rank);
        (OutTip.active, CardNumPlane.active) = (true, false);
    }

    public void Say(string words)
    {
        Speech.text = words;
        Words.position.X = Math.Clamp(sceneObject.position.X, -SpeechReach, SpeechReach) - sceneObject.position.X;
        sceneObject.BringToFront();
        Bubble.Pop();
        After(SpeechSeconds, HideSpeech);
    }

    public void ShowScale(int time, bool boom)
    {
        ScalePlane.scale = new(1.5f);
        SetDeductTime(time);
        ShowBoomScale(boom);
    }

    public void ShowBoomScale(bool boom)
    {
        Log.Info($"{boom}");
        BoomPlane.active |= boom;
    }

    public void SetDeductTime(int time)
    {
        (count, max) = (0, Math.Max(1, time * scetime));
        runvalue = 1f / max;
        Repeat(reptime, Deduct);
    }

    public void HideScale()
    {
        (ScalePlane.scale, OutPlane.fillAmount, BoomPlane.active) = (Vector2.One, 0, false);
        Cancel(Deduct);
    }

    public void ShowSelect(bool show) => SelectPlane.active = select = show && !finish;

    void HideSpeech() => Bubble.active = false;

    void Deduct()
    {
        OutPlane.fillAmount = 1 - ++count * runvalue;
        if (count < max)
            return;
        Cancel(Deduct);
        BoomPlane.scale = ScalePlane.scale = Vector2.One;
    }
}
