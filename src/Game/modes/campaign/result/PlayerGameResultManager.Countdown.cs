namespace Halvex;

// Fighting on by itself: the two switches, and the one countdown that serves stages and tower.
public partial class PlayerGameResultManager
{
    const int CountdownSeconds = 15;

    // Bound by name from the document in assets/scenes.
    public Toggle[] ContinueFight;
    public Text AutoTimeText;
    public SceneObject CloseHint;

    // A countdown that is closed goes on from here with the next result.
    int _autotime = CountdownSeconds;

    void UpdateToggleUI()
    {
        ContinueFight[0].SetWithoutNotify(Role.continuefight == 1);
        ContinueFight[1].SetWithoutNotify(Role.autobuypower == 1);
    }

    void OnToggleClick(Toggle toggle, bool on)
    {
        Log.Info($"{toggle.sceneObject.name} {on} ");
        if (toggle.sceneObject.name == "continue")
            Role.continuefight = on ? 1 : 0;
        else
            Role.autobuypower = on ? 1 : 0;
        Role.Save();

        if (Role.continuefight <= 0)
        {
            _autotime = CountdownSeconds;
            StopCountdown();
        }
        else if (!IsPending(NextRestartRemain))
        {
            StartCountdown(NextRestartRemain);
        }
    }

    void StartCountdown(Action tick)
    {
        (AutoTimeText.sceneObject.active, CloseHint.active) = (true, false);
        Repeat(1, tick, realTime: true);
    }

    void StopCountdown()
    {
        CancelAll();
        (AutoTimeText.sceneObject.active, CloseHint.active) = (false, true);
    }

    void NextRestartRemain() => CountDown(AutoRestart);

    void NextClimbTowerRemain() => CountDown(AutoOpenClimbTowerFightPlane);

    // Whoever reads about an item is not sent into the next fight.
    void CountDown(Action then)
    {
        if (Game.alertManager.sceneObject.active)
            return;
        if (_autotime > 0)
        {
            AutoTimeText.text = $"{_autotime--}秒后再来一局";
            return;
        }
        _autotime = CountdownSeconds;
        then();
    }
}
