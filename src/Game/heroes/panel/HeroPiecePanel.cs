/*
 * Shows one piece of equipment, known by its index in the store, and acts on it.
 * UpdateSelectEquipInfo sets that index and fills the texts; the buttons later work on the same
 * index. Wear and TakeOff change the store first and redraw the hero page last, so that the page
 * reads the new state.
 */
namespace Halvex;

/// <summary>One piece of equipment: a worn one to take off or to forge, a free one to put on.</summary>
public class HeroPiecePanel : HeroPart
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject wornButtons, wearButton;
    public EquipEffectManager selectequip;
    public EquipSelectInfoManager equipSelectInfoManager;
    public Text title, stats, enchantments, skillName, skillText;

    int EquipIndexId;

    static EquipStore Store => Game.Collections.Equipment;

    /// <summary>
    /// Looked up anew at each use, so a button acts on the piece as the store has it at the click.
    /// </summary>
    EquipInfo Piece => Store.GetPlayerEquip(EquipIndexId);

    public void UpdateSelectEquipInfo(int equipidx)
    {
        Show();
        EquipIndexId = equipidx;
        var (piece, words) = (Piece, new PieceDescription(Tables, Piece));
        selectequip.UpdateUIInfo(new EquipTemplate(piece), hideplayer: true);
        equipSelectInfoManager.sceneObject.active = piece.enchantid != 0;
        equipSelectInfoManager.UpdateUI(piece);
        (title.text, stats.text) = (words.Grade.name, string.Join('\n', words.StatLines));
        // The lines appear only when open is 1; otherwise the text is emptied, or those of the
        // last piece would stay.
        enchantments.text = piece.open == 1 ? string.Join('\n', words.EnchantLines) : "";
        (skillName.text, skillText.text) = (words.SkillHeading is not "" and var heading ? heading : piece.name, words.SkillText);
        (wornButtons.active, wearButton.active) = (piece.equipplayerid != 0, piece.equipplayerid == 0);
    }

    protected override void OnCreate() => btns.OnClick(OnButtonClick);

    void OnButtonClick(SceneObject widget)
    {
        Hide();
        switch (widget.name)
        {
            case "equip_btn": Wear(); break;
            // TakeOff is passed on as a callback: nothing is removed unless BeforeFreeing runs it.
            case "equipdown_btn": Game.alertManager.BeforeFreeing(Piece, TakeOff); break;
            case "equipenchant_btn": OpenForge(); break;
        }
    }

    void Wear()
    {
        Store.EquipUp(Piece.id, EquipIndexId, Hero.uuid);
        World.Audio.Play("card-pick");
        // With no slot selected there is nothing to bump, and the wearing still goes through.
        HeroScreen.selectitem?.EquipIcon.sceneObject.Bump();
        HeroScreen.UpdateUI(equipinit: false);
    }

    void TakeOff()
    {
        Store.EquipUnload(Piece.id, EquipIndexId, Hero.uuid);
        HeroScreen.UpdateUI(equipinit: false);
    }

    static void OpenForge() => Game.Menu.Enter("equip_btn");
}
