/*
 * Offers three orders that change the hero's profession, and uses the chosen one. Show fills the
 * rows, a button passes its position to UseItem, and Change runs at once or after a warning. That
 * position also indexes ProTypeItem, names and effects, so all these arrays must keep the same
 * order.
 */
namespace Halvex;

/// <summary>The three orders that give the hero another profession: back to his first, or to one of the two guards.</summary>
public class HeroProTypePanel : HeroPart
{
    const int DrillOrder = 10007, StudyOrder = 10008, TigerOrder = 20054, FeatherOrder = 20055;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] closers, useButtons;
    public EnchantPrefabInfo[] ProTypeItem;
    public Text[] names, effects;

    public override void Show()
    {
        base.Show();
        UpdateRestartUI();
    }

    protected override void OnCreate()
    {
        closers.OnClick(_ => Hide());
        useButtons.OnClick(button => UseItem(Array.IndexOf(useButtons, button)));
        ProTypeItem.DescribeOnClick();
    }

    void UpdateRestartUI()
    {
        // Only the first row depends on the hero: basicpro 1 gives 10007, anything else 10008.
        int[] orders = [Tables.getPlayerBaseInfo(Hero.InfoId).basicpro == 1 ? DrillOrder : StudyOrder, TigerOrder, FeatherOrder];
        foreach (var (index, order) in orders.Select(Tables.getItemInfo).Index())
        {
            var (held, profession) = (Game.Items.GetPlayerItemCount(order.id), Tables.getProfessionInfo(order.value));
            ProTypeItem[index].UpdateUI(order.id, held);
            // One order is enough: 3 held reads 3/1 in green, none reads 0/1 in red.
            names[index].text = $"{order.name} <color={(held > 0 ? "green" : "red")}>{held}/1</color>";
            effects[index].text = $"改任{profession.Rank}{profession.name}";
        }
    }

    void UseItem(int index)
    {
        var order = Tables.getItemInfo(ProTypeItem[index].Itemid);
        var (now, then) = (Tables.getProfessionInfo(Hero.ProfessionID), Tables.getProfessionInfo(order.value));
        Hide();
        // Without the order nothing can be lost, so the warning is skipped and ChangeProfession
        // gives the answer. With it, going from level 3 to 1 warns, from 1 to 3 doesn't.
        if (Game.Items.GetPlayerItemCount(order.id) == 0 || LossOf(now, then) is not { } loss)
        {
            Change(order.id);
            return;
        }
        Game.alertManager.ShowWarning(loss, "", () => Change(order.id));
    }

    // Null when the change is no step back.
    static string? LossOf(ProfessionInfo now, ProfessionInfo then) =>
        then.id == now.id ? $"已经是{now.name}了：令照样用掉，职阶经验从头算起。"
        : then.level < now.level ? $"从{now.Rank}{now.name}改任{then.Rank}{then.name}：原职阶的属性、技能和职阶经验都不留。"
        : null;

    static void Change(int order)
    {
        // Taken before the change, as ShowChange needs the old state and Hero would then give the
        // new one.
        var before = Hero;
        if (!Game.alertManager.Refuses(Game.Heroes.ChangeProfession(before.uuid, order)))
            HeroScreen.ShowChange(before);
    }
}
