namespace Halvex;

/// <summary>All the stats of a hero, or of a unit in battle.</summary>
public class HeroDetailInfoManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] closers;
    public Text[] playervalues;

    public void UpdateUI(EquipInfo bonus, HeroFightBaseInfo own) => List(
        own.hp + bonus.hp, own.atk + bonus.atk, own.intell + bonus.intell, own.def + bonus.def, own.res + bonus.res, bonus.technique,
        own.damage + bonus.damageadd, own.damageremit + bonus.damageremit, bonus.deftechnique, bonus.techniquedamage, bonus.hit, bonus.miss);

    public void UpdateUI(PlayerInfo? unit)
    {
        if (unit == null)
        {
            Hide();
            return;
        }
        List(
            unit.PlayerHPMax, unit.PlayerATK, unit.PlayerSkillAtk, unit.PlayerDEF, unit.PlayerSkillDef, unit.PlayerTechnique,
            unit.PlayerDamageAdd, unit.PlayerDamageRemit, unit.PlayerDEFTechnique, unit.PlayerTechniqueDamage, unit.PlayerHit, unit.PlayerMiss);
    }

    protected override void OnCreate() => closers.OnClick(_ => Hide());

    // The eight lines on the factions follow, and nothing gives them a value.
    void List(params int[] values)
    {
        Show();
        foreach (var (index, line) in playervalues.Index())
        {
            var value = values.ElementAtOrDefault(index);
            line.text = string.Format(ChineseConfig.PlayerDetialInfo[index + 1], value);
            line.color = Palette.Get("ink").Faded(value != 0 ? 1 : 0.6f);
        }
    }
}
