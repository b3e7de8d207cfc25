namespace Halvex;

/// <summary>A draw of lines beside those that the piece has. In high mode, up to two of the old ones can be locked.</summary>
public class EnchantPlaneManager : ManagerBase
{
    const int Old = 0, Drawn = 1, MostLocks = 2;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public EnchantResultManager[] Results;
    public Toggle[] Locks;
    public CostCell[] costs;    // the scroll, what the locks ask, the silver
    public DrawChoice choice;
    public Text title, EnchentMinText, advice;

    ForgeManager forge;
    EnchantLine[]? enchantequipinfo;    // the drawn lines, until they are kept or left behind
    int Enchantid;

    static Smith Smith => new(Game.Holdings);

    int locknum => Locks.Count(toggle => toggle.isOn);

    public void Init(ForgeManager owner) => forge = owner;

    /// <summary>Draws at once, and opens only if that could be paid.</summary>
    public void UpdateUI(int enchantid)
    {
        if (Game.alertManager.Refuses(Smith.DrawLines(forge.Piece, enchantid, new bool[EnchantLine.OnAPiece], out var lines)))
            return;
        Open(enchantid, highenchant: false);
        Reveal(lines);
    }

    /// <summary>Opens with the locks, and draws nothing yet.</summary>
    public void UpdateHighEquipEnchant(int enchantid) => Open(enchantid, highenchant: true);

    protected override void OnCreate()
    {
        btns.OnClick(_ => choice.Leave(Hide));
        choice.Init(draw: EnahantEquip, keep: EnahantEquipSave, leave: Hide);
        foreach (var toggle in Locks)
            toggle.onValueChanged = _ => OnToggleClick(toggle);
        foreach (var cost in costs)
            cost.cell.Select.OnClick(_ => cost.Describe());
    }

    void Open(int enchantid, bool highenchant)
    {
        Show();
        (Enchantid, enchantequipinfo) = (enchantid, null);
        choice.Offer();
        (title.text, advice.text) = highenchant ? ("高级附魔", "勾选至多两条原有词缀，只重抽其余的。") : ("附魔", "不保留就离开，这次抽到的便作废。");
        HideHighEnchantUI(keepLocks: highenchant);
        Results[Old].UpdateUI(forge.Piece.part, EnchantLine.Of(forge.Piece), forge.Piece.enchantid);
        Results[Drawn].UpdateUI(forge.Piece.part, new EnchantLine[EnchantLine.OnAPiece], Game.gamedata.getItemInfo(enchantid).value);
        UpadateHighEnchantUI();
    }

    void OnToggleClick(Toggle toggle)
    {
        if (locknum > MostLocks)
            toggle.SetWithoutNotify(false);
        UpadateHighEnchantUI();
    }

    // Every lock is opened, also where they stay in sight.
    void HideHighEnchantUI(bool keepLocks)
    {
        foreach (var toggle in Locks)
        {
            toggle.SetWithoutNotify(false);
            toggle.sceneObject.active = keepLocks;
        }
    }

    void UpadateHighEnchantUI()
    {
        costs.Fill([.. Smith.EnchantPrices(Enchantid, locknum).Where(cost => cost.Item != 0)], (CostCell cell, Price cost) => cell.Show(cost));
        EnchentMinText.text = $"{Smith._enchentmax}/{Smith.PityDraws}";
    }

    void EnahantEquip()
    {
        if (!Game.alertManager.Refuses(Smith.DrawLines(forge.Piece, Enchantid, Array.ConvertAll(Locks, toggle => toggle.isOn), out var lines)))
            Reveal(lines);
    }

    void Reveal(EnchantLine[] lines)
    {
        enchantequipinfo = lines;
        Results[Drawn].UpdateUI(forge.Piece.part, lines, Game.gamedata.getItemInfo(Enchantid).value);
        Results[Drawn].Reveal(against: EnchantLine.Of(forge.Piece));
        choice.Offer(Smith.Weigh(forge.Piece.equipindex, Enchantid, lines));
        UpadateHighEnchantUI();
    }

    void EnahantEquipSave()
    {
        if (enchantequipinfo == null)
            return;
        Smith.KeepLines(forge.Piece.equipindex, Enchantid, enchantequipinfo);
        Hide();
        forge.Strike("reward");
    }
}
