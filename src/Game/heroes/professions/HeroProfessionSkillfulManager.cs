namespace Halvex;

/// <summary>Compares professions by the stats that they bring.</summary>
public class HeroProfessionSkillfulManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public HeroProfessionSkillfulPrefab[] listselect;

    public void UpdateUI(List<int> professions)
    {
        Show();
        listselect.Fill(professions, (row, id) => row.UpdateUI(id));
    }

    protected override void OnCreate() => btns.OnClick(_ => Hide());
}
