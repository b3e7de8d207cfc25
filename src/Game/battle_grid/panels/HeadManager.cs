namespace Halvex;

/// <summary>The badge of the unit that acts or was tapped: face, life, anger and soul.</summary>
public class HeadManager : ManageBase
{
    public enum UIPlace { LeftUP, LeftDown, RightUP, RightDown }

    const int FullAnger = 1000;
    const float LingerSeconds = 1;

    // Bound by name from the document in assets/scenes.
    public Image Icon, frame, ProType, hpImage;
    public Text Name, ProfessionName, LevelText;
    public Figure HPText;
    public Figure[] AngryText;      // below full anger, and from there on
    public Bar hpslider, angryslider;
    public SceneObject[] SoulPoint;
    public SceneObject souls;

    /// <summary>Full, hurt, nearly gone.</summary>
    public Sprite[] lifeColours = [];

    public UIPlace uiplace;

    static readonly Vector2[] placeposition = [new(-160, 432), new(-150, -501), new(160, 432), new(160, -307)];

    /// <summary>On the fixed map the upper places lie under the team bars.</summary>
    static readonly Vector2[] fightposition = [new(-160, 322), new(-150, -501), new(160, 322), new(160, 322)];

    /// <summary>Whom it shows; nobody while it is hidden.</summary>
    public PlayerInfo? Unit { get; private set; }

    public bool OnFixedMap { get; set; }

    /// <summary>Shows a unit as far as the show has come.</summary>
    public void UpdateUI(UnitFigure figure)
    {
        var hp = figure.Life;
        Unit = figure.Unit;
        UpdateHeadPos();
        (Icon.sprite, frame.sprite, ProType.sprite) = (Unit.Face, Unit.Slot, UnitLook.TypeSign(Unit.PlayerProType));
        (Name.text, ProfessionName.text, LevelText.text) = (Unit.PlayerName, Unit.PlayerProfessionName, Unit.Level);

        HPText.Show(hp, of: Unit.PlayerHPMax);
        hpslider.value = (float)hp / Unit.PlayerHPMax;
        hpImage.sprite = lifeColours[(double)hpslider.value switch { > 0.7 => 0, > 0.3 => 1, _ => 2 }];
        UpdateAnger(Math.Max(0, figure.Anger), Unit.PlayerAngryMax);
        souls.active = Unit.PlayerSoulSkillId != 0;
        UpdateSoulPoint(figure.SoulPoints);

        Show();
        if (hp <= 0)
            After(LingerSeconds, Hide);
        else
            Cancel(Hide);
    }

    public void UpdateHeadPos()
    {
        sceneObject.position = (OnFixedMap ? fightposition : placeposition)[(int)uiplace];

        // In the bottom bar it needs no plate of its own.
        sceneObject.Get<Image>().color = uiplace == UIPlace.LeftDown ? Color.Clear : Color.White;
    }

    public void UpdateSoulPoint(int point)
    {
        for (var i = 0; i < SoulPoint.Length; i++)
            SoulPoint[i].active = i < point;
    }

    public override void Hide()
    {
        Cancel(Hide);
        Unit = null;
        base.Hide();
    }

    void UpdateAnger(int anger, int most)
    {
        angryslider.value = most == 0 ? 0 : (float)anger / most;
        foreach (var (index, text) in AngryText.Index())
        {
            text.Show(anger, of: most);
            text.sceneObject.active = index == (anger >= FullAnger ? 1 : 0);
        }
    }
}
