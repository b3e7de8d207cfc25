namespace Halvex;

/// <summary>A skill in a list: its emblem, its name, how far it reaches and what it does.</summary>
public class SkillEntry : Component
{
    // Bound by name from the document in assets/scenes.
    public Image icon;
    public Text SkillSelectText, reach, desc;

    public Skill Skill { get; private set; }

    public void Show(Skill skill)
    {
        Skill = skill;
        icon.sprite = Look.Emblem(skill.skillicon);
        (SkillSelectText.text, reach.text, desc.text) = (skill.name, skill.dismax == 0 ? "自身" : $"射程{skill.dismax}", skill.desc);
    }
}
