/*
 * Shows one piece from the store and what the current hero can do with it. UpdateSelectEquipInfo
 * must come first, since it sets the index that the buttons use. Wear and TakeOff write to the
 * store and then redraw the hero page, while the other two buttons lead on to the picker or the
 * forge.
 */
namespace Halvex;

/// <summary>One piece of equipment: the hero's own to take off, to change or to forge, any other to put on.</summary>
public class HeroPiecePanel : HeroPart
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    /// <summary>
    /// One of the two is active: wornButtons if this hero wears the piece, wearButton if it is free
    /// or on another hero.
    /// </summary>
    public SceneObject wornButtons, wearButton;
    public EquipEffectManager selectequip;
    public EquipSelectInfoManager equipSelectInfoManager;
    public PieceView words;
    public Text title;

    int EquipIndexId;

    static EquipStore Store => Game.Collections.Equipment;

    EquipInfo Piece => Store.GetPlayerEquip(EquipIndexId);

    int EquipId => Piece.id;

    public void UpdateSelectEquipInfo(int equipidx)
    {
        Show();
        // Piece looks up this index, so it has to be set before the read below.
        EquipIndexId = equipidx;
        var piece = Piece;
        selectequip.UpdateUIInfo(new EquipTemplate(piece), hideplayer: true);
        equipSelectInfoManager.sceneObject.active = piece.enchantid != 0;
        equipSelectInfoManager.UpdateUI(piece);
        words.Show(piece);
        title.text = piece.name;
        (wornButtons.active, wearButton.active) = (piece.equipplayerid == Hero.uuid, piece.equipplayerid != Hero.uuid);
    }

    protected override void OnCreate() => btns.OnClick(OnButtonClick);

    void OnButtonClick(SceneObject widget)
    {
        // Closed before the action, so that the picker opens without this popup; an unknown button
        // only closes.
        Hide();
        switch (widget.name)
        {
            case "equip_btn": Wear(); break;
            case "equipdown_btn": TakeOff(); break;
            case "equipchange_btn": Panel.SelectPanel.ShowEquipList((EquipPartType)Piece.part); break;
            case "equipenchant_btn": OpenForge(); break;
        }
    }

    void Wear()
    {
        Store.EquipUp(EquipId, EquipIndexId, Hero.uuid);
        Game.playermanager.UpdatePlayerEnchantActivity();
        World.Audio.Play("card-pick");
        HeroScreen.selectitem?.EquipIcon.sceneObject.Bump();
        HeroScreen.UpdateUI(equipinit: false);
    }

    void TakeOff()
    {
        Store.EquipUnload(EquipId, EquipIndexId, Hero.uuid);
        HeroScreen.UpdateUI(equipinit: false);
    }

    void OpenForge()
    {
        Game.Menu.forgeManager.Show();
        // The forge is told the store index, which picks out this very piece; the id alone goes to
        // the store beside it.
        Game.Menu.forgeManager.UpdateSelect(EquipIndexId);
    }
}
