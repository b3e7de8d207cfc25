namespace Halvex;

/// <summary>Who leads one side on the fixed map, and the life of all its units together.</summary>
public class ArenaFightHeadUIManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public Image PlayerIcon;
    public Text PlayerName, PlayerLv;
    public Bar HpSlider;
    public Figure total;

    public Sprite? lifeColour;

    int PlayerHpMax, PlayerHp;

    public void InitUI(string name, int level, Sprite? icon, int hpMax)
    {
        (PlayerName.text, PlayerLv.text, PlayerIcon.sprite) = (name, $"LV:{level}", icon);
        PlayerHpMax = hpMax;
        HpSlider.fill.sprite = lifeColour ?? HpSlider.fill.sprite;
        UpdateUI(hpMax);
    }

    public void UpdateUI(int hp)
    {
        PlayerHp = hp;
        HpSlider.value = getHPPercent();
        total.Show(hp, of: PlayerHpMax);
    }

    public float getHPPercent() => (float)PlayerHp / PlayerHpMax;
}
