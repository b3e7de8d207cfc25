namespace Halvex;

/// <summary>A skill of the wheel with its price in mana, or a locked place for one.</summary>
public class RouletteSkillCell : Component
{
    // Bound by name from the document in assets/scenes.
    public HeroEquipPrefab cell;
    public SceneObject locked, learnt;
    public Text skillName, price;

    public void Init(Key key, Action<int> cast)
    {
        cell.sceneObject.Get<Button>().keys = [key];
        cell.sceneObject.OnClick(_ => cast(cell.Equipid));
    }

    public void Show(int skillid, int mana)
    {
        var skill = HalvexManager.instance.gamedata.getRouletteSkillInfo(skillid);
        cell.UpdateTalentSkillUI(skillid);
        (locked.active, learnt.active, cell.sceneObject.active) = (skillid == 0, skillid != 0, skillid != 0);
        (skillName.text, price.text) = (skill.name, $"{skill.mana}法");
        price.color = Palette.Get(mana < skill.mana ? "flame" : "sky");
    }
}
