namespace Halvex;

/// <summary>The shop's page of the ranks of honour: the one that the player holds, and the next.</summary>
public class ProveCard : ManagerBase
{
    const string _viptime = "剩余:{0} 天";

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject seal, promotion, summit;
    public Image CardSeal;
    public Text CardName, CardDesc, CardTime, CardBuyBtnText, NextName, NextDesc;
    public PriceTag CardPrice;

    static GameShopManager Shop => Game.Menu.shopManager;
    static Honours Honours => Shop.Honours;

    protected override void OnCreate() => btns.OnClick(OnButtonClick);

    public override void Show()
    {
        base.Show();
        UpdateUI();
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "provecard_btn": Ask(); break;
            case "tips_btn": Game.alertManager.ShowContent($"{Honours.Rank.name}：{Honours.Rank.desc}\n\n{Rules}"); break;
        }
    }

    static string Rules => $"爵位一任{Honours.TermDays}天。升爵不加天数，只有最高的爵位能续任；任期一过，要从头再封。";

    // What a promotion is good for.
    static string TermLeft => Honours.AddsDays ? "" : Util.GetVipRemain(Game.Role.viptime) is var days and not "0" ? $"\n这一任还剩{days}天。" : "\n这一任不到一天就满。";

    void Ask()
    {
        UpdateUI();
        var deed = Game.gamedata.getShopInfo(Honours.Next.id);
        Shop.AlertPlane.Ask(deed.name, $"{deed.desc}\n<color=red>{Rules}{TermLeft}</color>", Honours.Price, [], Buy);
    }

    // A term that ran out over the question has changed the offer, so the question is put again.
    void Buy()
    {
        if (Honours.Lapse())
        {
            Ask();
        }
        else if (!Game.alertManager.Refuses(Honours.Buy()))
        {
            UpdateUI();
            seal.Bump();
            World.Audio.Play("level-up");
        }
    }

    void UpdateUI()
    {
        Honours.Lapse();
        var (rank, next) = (Honours.Rank, Honours.Next);
        (CardName.text, CardDesc.text, CardBuyBtnText.text) = (rank.name, rank.desc, rank.next != 0 ? "升级" : "续费");
        (promotion.active, summit.active) = (rank.next != 0, rank.next == 0);
        (NextName.text, NextDesc.text) = ($"下一级：{next.name}", next.desc);
        CardSeal.sprite = SpriteBank.At($"Trade/honour_{rank.id}");
        CardPrice.Show(Honours.Price);
        UpdateVipTime();
        Shop.UpdateMoneyValue();
    }

    void UpdateVipTime()
    {
        CardTime.sceneObject.active = Game.Role.viplevel > 0;
        CardTime.text = string.Format(_viptime, Util.GetVipRemain(Game.Role.viptime));
    }
}
