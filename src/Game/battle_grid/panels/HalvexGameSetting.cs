using static Halvex.HalvexGameSettingInfo;

namespace Halvex;

/// <summary>A unit's page, with the orders and switches of the whole battle, which stands still while it is open.</summary>
public class HalvexGameSetting : ManagerBase
{
    const int Quit = 0, FightAnimation = 1, Music = 2;
    const float IdlePeriod = 0.25f, SlotIdlePeriod = 0.5f;

    static readonly string[] confirmtext = ["确认", "打开", "播放", "普攻"], canceltext = ["取消", "关闭", "关闭", "随机技能"];
    static readonly string[] questions = ["撤退", "攻击特写", "音乐"];
    static readonly string[] itemtips = ["经验x2剩余{0}分钟\n", "金币概率x2剩余{0}分钟"];

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject[] Panels;            // the unit's page, the slots' page
    public SceneObject Select, AutoSelect, SkillSelectPlane;
    public SceneObject[] ConfirmSelect;     // the marker on the first answer, on the second
    public SceneObject[] autoMarks;         // the same for "no skills" and "skills"
    public Button autoButton, restButton;
    public SceneObject[] answers;           // no, yes; and before a loss the no that stands out
    public Image PlayerIcon, frame;
    public Flipbook PlayerIdle, Saveidle;
    public Bar life, experience;
    public Text PlayerName, PlayerProfessName, PlayerHP, PlayerEXP, PlayerATK, PlayerDEF, PlayerSkillATK, PlayerSkillDEF, traits;
    public Figure PlayerSilver, PlayerGold;
    public Text ItemUseTipText, autoText, musicText, fightText, question, warning;
    public Text[] ConfirmSelectText, SaveText;
    public SkillEntry[] SkillSelect;
    public HeroDetailInfoManager heroDetailInfoManager;

    PlayerInfo unit;
    int opentype;   // what the box asks about

    static Battle Battle => Game.gridView.Battle;

    public void ShowInfo(PlayerInfo playerinfo)
    {
        OpenPanel();
        UpDataUI(playerinfo);
    }

    public void OpenPanel()
    {
        Show();
        Panels.ShowOnly(0);
        CloseBoxes();
        heroDetailInfoManager.Hide();
        PlayerSilver.Show(Game.Role.silver);
        PlayerGold.Show(Game.Role.gold);
        ItemUseTipText.text = (Running(itemtips[0], Game.Role.eXPTime) + Running(itemtips[1], Game.Role.moneyTime)).TrimEnd();
        ItemUseTipText.sceneObject.active = ItemUseTipText.text != "";
        restButton.interactable = Battle.Loop.WaitsForPlayer;
    }

    public void UpDataUI(PlayerInfo playerinfo)
    {
        unit = playerinfo;
        (PlayerName.text, PlayerProfessName.text) = (unit.PlayerName, $"{unit.PlayerProfessionName}  {unit.Level}");
        (PlayerIcon.sprite, frame.sprite) = (unit.Face, unit.Slot);

        // The profession tells what it begins with, which gear and buffs change.
        var profession = Game.gamedata.getProfessionInfo(unit.PlayerProfession);
        traits.text = profession.proadvantage.Replace(
            $"移动{profession.range}，射程{profession.atkrange}", $"移动{Math.Max(0, unit.PlayerAction)}，射程{unit.PlayerAtkAction}");
        ShowIdle();

        // The blow that is being shown has not landed yet.
        var hp = Game.gridView.field.FigureOf(unit)?.Life ?? unit.PlayerHP;
        PlayerHP.text = $"{Util.GetCountValue(hp)}/{Util.GetCountValue(unit.PlayerHPMax)}";
        life.value = (float)hp / unit.PlayerHPMax;
        PlayerEXP.text = unit.PlayerNextEXP == 0 ? "职阶已满" : $"{unit.PlayerEXP}/{unit.PlayerNextEXP}";
        experience.value = (float)unit.PlayerEXP / unit.PlayerNextEXP;
        (PlayerATK.text, PlayerDEF.text) = ($"{unit.PlayerATK}", $"{unit.PlayerDEF}");
        (PlayerSkillATK.text, PlayerSkillDEF.text) = ($"{unit.PlayerSkillAtk}", $"{unit.PlayerSkillDef}");
        RefreshSwitches();
    }

    protected override void OnCreate() => btns.OnClick(OnButtonClick);

    protected override void OnShown() => World.Clock.Hold(this);

    protected override void OnHidden() => World.Clock.Release(this);

    static string Running(string format, long end) =>
        end - Util.GetTimeStampSecond() is > 0 and var left ? string.Format(format, left / Util.Minute) : "";

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "detail_btn": heroDetailInfoManager.UpdateUI(unit); break;
            case "Auto": AutoSelect.active = true; break;
            case "useatk": Battle.Control.ForbidSkills(unit); CloseBoxes(); break;
            case "useskill": UpdateSkill(); break;
            case "confirmskill": Battle.Control.SetAutoSkills(unit, TickedSkills()); CloseBoxes(); break;
            case "Music": OpenConfirmPanel(Music); break;
            case "Fight": OpenConfirmPanel(FightAnimation); break;
            case "Quit": OpenConfirmPanel(Quit); break;
            case "Confirm": ChangetSetting(true); break;
            case "Cancel": ChangetSetting(false); break;
            case "back_btn": CloseBoxes(); break;
            case "Rest": SelectHide(); break;
            case "CloseLoad": Panels.ShowOnly(0); break;
            case "Close": Hide(); break;
        }
        RefreshSwitches();
    }

    void ShowIdle() => PlayerIdle.Play(unit.IdleFrames, IdlePeriod);

    void SelectHide()
    {
        Hide();
        Battle.Control.PlayerRest();
    }

    void RefreshSwitches()
    {
        var usesSkills = unit.PlayerAutoATKType != PlayerInfo.NoSkills;
        autoButton.sceneObject.active = unit.PlayerMoveType == PlayerType.Player && unit.KnownSkills().Count > 0;
        autoMarks.ShowOnly(usesSkills ? 1 : 0);
        (autoText.text, musicText.text, fightText.text) = (Answer(3, !usesSkills), Answer(Music, music), Answer(FightAnimation, fight));

        static string Answer(int index, bool yes) => (yes ? confirmtext : canceltext)[index];
    }

    void CloseBoxes() => Select.active = AutoSelect.active = SkillSelectPlane.active = false;

    void OpenConfirmPanel(int type)
    {
        opentype = type;
        (question.text, Select.active) = (questions[type], true);
        warning.text = type switch
        {
            Music => "要播放音乐吗？",
            FightAnimation => "普通攻击时，要看特写动画吗？",
            _ when Battle.Mode is AbyssFight => "撤退则伤害照记，但不算挑战一次。\n确定撤退吗？",
            _ => Battle.Type == HalvexManager.GameType.Normal ? "撤退不得奖励，体力也不退还。\n确定撤退吗？" : "撤退即以战败结算。\n确定撤退吗？",
        };
        RefreshConfirmText(type);
        UpdateSelect();

        // Enter changes nothing: it stays, and leaves a switch as it is.
        answers.ShowOnly(type == Quit ? [1, 2] : [0, 1]);
        foreach (var (index, answer) in answers.SkipLast(1).Index())
            answer.Get<Button>().keys = ConfirmSelect[1 - index].active ? [Key.Enter] : [];
    }

    void RefreshConfirmText(int index) => (ConfirmSelectText[0].text, ConfirmSelectText[1].text) = (confirmtext[index], canceltext[index]);

    void UpdateSelect() => ConfirmSelect.ShowOnly(opentype == Quit ? -1 : (opentype == Music ? music : fight) ? 0 : 1);

    void ChangetSetting(bool setting)
    {
        CloseBoxes();
        if (opentype == Quit)
        {
            if (setting)
                Game.QuitBattle();
            return;
        }
        (opentype == Music ? ref music : ref fight) = setting;
        Save();
        Game.UpdateMusic();
        Game.gridView.halvexOptionManager.UpdateUI();
    }

    void UpdateSkill()
    {
        (AutoSelect.active, SkillSelectPlane.active) = (false, true);
        SkillSelect.Fill(unit.KnownSkills(), (entry, skill) =>
        {
            entry.Show(skill);
            entry.sceneObject.name = $"{skill.id}";
            entry.sceneObject.Get<Toggle>().isOn = unit.PlayerAutoSkillList.Count == 0 || unit.PlayerAutoSkillList.Contains(skill.id);
        });
    }

    IEnumerable<int> TickedSkills() =>
        SkillSelect.Where(entry => entry.sceneObject.active && entry.sceneObject.Get<Toggle>().isOn).Select(entry => entry.Skill.id);

    // Nothing in the game calls these.

    static readonly string[] introduce = ["进度一 第{0}关", "进度二 第{0}关"];

    /// <summary>The two slots of progress. Nothing fills them, so no button leads here.</summary>
    public void OpenLoading()
    {
        Panels.ShowOnly(1);
        UpdataeLoadingUI();
        ShowLoadIdle();
    }

    public void ShowLoadIdle() => Saveidle.Play(Game.gameresource.Idle.Frames("loading_idle_"), SlotIdlePeriod);
    public void ShowSaveIdle() => Saveidle.Play(Game.gameresource.Idle.Frames("save_"), SlotIdlePeriod);

    void UpdataeLoadingUI()
    {
        var (map1, map2) = (World.Preferences.GetInt("Save1"), World.Preferences.GetInt("Save2"));
        SaveText[0].text = string.Format(introduce[0], Math.Max(1, map1));
        SaveText[1].text = string.Format(introduce[1], Math.Max(1, map2));
    }
}
