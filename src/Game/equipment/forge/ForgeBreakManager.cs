namespace Halvex;

/// <summary>Breaking: a piece at its cap gains a star, and with it ten more levels to climb.</summary>
public class ForgeBreakManager : ForgeTab
{
    // Bound by name from the document in assets/scenes.
    public EquipEffectManager equip, brokemequip;
    public Text GradeName, LevelText, CapText, PriceText, advice;
    public CostCell[] cells;
    public PriceTag price;
    public SceneObject star, finished;

    public override void UpdateUI()
    {
        var (piece, next) = (forge.Piece, Breaking.Broken(forge.Piece));
        var (grade, canRise) = (Game.gamedata.getEquipIconInfo(next.part, next.star), piece.star < Breaking.TopStar);
        equip.UpdateUIInfo(new EquipTemplate(piece), hideplayer: true);
        brokemequip.UpdateUIInfo(new EquipTemplate(next), hideplayer: true);
        (GradeName.text, GradeName.color) = (grade.name, Look.InkOf(grade.quality));
        LevelText.text = string.Format(ChineseConfig.BrokenInfo[15], piece.level, piece.levelMax);
        CapText.text = string.Format(ChineseConfig.BrokenInfo[16], piece.level, next.levelMax, next.levelMax);
        advice.text = !canRise ? "十星已满，再无可破。" : piece.level < piece.levelMax ? $"先强化到LV{piece.levelMax}，才能突破。" : "";

        var (items, silver) = Smith.Stars.CostOf(piece);
        cells.Fill(items, (cell, item) => cell.Show(new(item.itemid, item.itemcount)));
        btns[0].active = price.sceneObject.active = canRise;
        AllowWork(piece.level >= piece.levelMax);
        finished.active = !canRise;
        PriceText.text = canRise ? string.Format(ChineseConfig.ForgePriceInfo[1], silver) : "";
        price.Show(Price.Silver(silver));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var cost in cells)
            cost.cell.Select.OnClick(_ => cost.Describe());
    }

    protected override void OnButtonClick(SceneObject widget)
    {
        if (Game.alertManager.Refuses(Smith.Break(forge.Piece)))
            return;
        forge.Strike("star-up");
        LandStar();
    }

    // It falls out of the air onto the stars of the piece on the anvil.
    void LandStar()
    {
        const float Seconds = 0.45f, FirstSize = 4;
        var place = forge.equip.EquipIconStar.sceneObject.WorldRect.At(new(0.9f, 0.5f));
        star.KillTweens();
        star.active = true;
        star.Animate(Seconds, share =>
        {
            star.worldPosition = place + new Vector2(120, 140) * (1 - share);
            (star.scale, star.rotation) = (new(float.Lerp(FirstSize, 0.6f, share)), 216 * (1 - share));
        }).Eased(Ease.In).InRealTime().Then(() =>
        {
            star.active = false;
            forge.equip.EquipIconStar.sceneObject.Bump();
        });
    }

    // Nothing in the game calls this.
    /// <summary>Lists what could stand in for the soul. A choice would not change what is charged, so no button leads here.</summary>
    public void OnSelectAddClick()
    {
        var piece = forge.Piece;
        var candidates = Game.Collections.Equipment.ChoiceWeaponBrokenList(piece.id, piece.equipindex, piece.quality);
        forge.picker.Open("替代之物", candidates, "没有可替代的东西。", cells[0].cell.UpdateEquipUI);
    }
}
