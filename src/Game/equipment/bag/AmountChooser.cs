namespace Halvex;

/// <summary>Asks how many of an item to use.</summary>
public class AmountChooser : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public EnchantPrefabInfo cell;
    public Text SelectCountText;

    Action<int> confirm;
    int _buycount, most;

    /// <summary><paramref name="chosen"/> is given the amount, unless that is 0 or the player backs out.</summary>
    public void Open(int itemid, int held, Action<int> chosen, int proposed = 1)
    {
        Show();
        (most, confirm) = (held, chosen);
        cell.UpdateUI(itemid, held);
        cell.ShowName();
        UpdateCountUI(proposed);
    }

    protected override void OnCreate() => btns.OnClick(OnButtonClick);

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "add_btn": UpdateCountUI(_buycount + 1L); break;
            case "add_btn10": UpdateCountUI(_buycount + 10L); break;
            case "cut_btn": UpdateCountUI(_buycount - 1); break;
            case "cut_btn10": UpdateCountUI(_buycount - 10); break;
            case "add_btnmin": UpdateCountUI(0); break;
            case "add_btnmax": UpdateCountUI(most); break;
            case "buyconfirm_btn" when _buycount > 0: Hide(); confirm(_buycount); break;
            default: Hide(); break;
        }
    }

    void UpdateCountUI(long wanted) => SelectCountText.text = $"{_buycount = (int)Math.Clamp(wanted, 0, most)}";
}
