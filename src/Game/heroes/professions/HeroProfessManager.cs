namespace Halvex;

/// <summary>The page of the hero's profession and of those that may follow it. It only tells: ranks are earned in the grid battle.</summary>
public class HeroProfessManager : HeroPart
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject TipsPlane, arrow, last;
    public HeroProfessionCardManager[] heroProfessionCard;
    public HeroSkillPrefab[] Skills;
    public Bar experience;
    public Text experienceText, desc, advantage;
    public HeroProfessionSkillfulManager heroProfessionSkillfulManager;

    /// <summary>The profession whose card was tapped last.</summary>
    public int heroProfessionId;

    List<int> heroProfessionlist = [];

    public void ProfessionCardUpdate()
    {
        var now = Tables.getProfessionInfo(Hero.ProfessionID);
        heroProfessionlist = [now.id, .. Tables.GetSkillids(now.zhaungzhi).Where(id => id != 0)];
        heroProfessionCard.Fill(heroProfessionlist, (card, id) => card.UpdateUI(id));
        (arrow.active, last.active) = (heroProfessionlist.Count > 1, heroProfessionlist.Count == 1);
        experience.value = (float)Hero.proexp / now.nextexp;
        experienceText.text = now.nextexp == 0 ? "职阶已满" : $"职阶经验 {Hero.proexp}/{now.nextexp}";
        Describe(heroProfessionlist.Contains(heroProfessionId) ? heroProfessionId : now.id);
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        foreach (var card in heroProfessionCard)
            card.sceneObject.OnClick(_ => OnProfessionClick(card));
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "tips_btn": TipsPlane.active = true; break;
            case "tipsclose_btn" or "tipsclosebg_btn": TipsPlane.active = false; break;
            case "practised_btn": heroProfessionSkillfulManager.UpdateUI(heroProfessionlist); break;
        }
    }

    void OnProfessionClick(HeroProfessionCardManager card) => Describe(card.ProfessionID);

    void Describe(int proid)
    {
        var profession = Tables.getProfessionInfo(heroProfessionId = proid);
        (desc.text, advantage.text) = (profession.desc, profession.proadvantage);
        HeroSkillPrefab.Fill(Skills, profession.skill);
        foreach (var card in heroProfessionCard)
            card.mark.active = card.ProfessionID == proid;
    }
}
