namespace Halvex;

// Nothing in the game calls these.
public partial class HalvexManager
{
    public long EnmeyDefDamage => Battle?.EnmeyDefDamage ?? 0;

    public List<PlayerInfo> GetEnemyList() => Battle?.EnemyList ?? [];
    public void PlayerQuit() => CheckPlayerCount(restart: false);
    public void OpenArenaFightPlane() => Start(FightArenaMap(), _ => { });

    /// <summary>From a battle back to the title.</summary>
    public void OnReStartClick()
    {
        ShowScreen(Screen.Title);
        loadingManager.Restart();
        mapid = 0;
    }

    public void SetVersion(string code)
    {
        Log.Info(code);
        if (int.TryParse(code, out var number))
            version = number;
    }

    public void SetChannel(string channel)
    {
        channeltype = channel.Contains("taptap") ? Channel.Taptap : channel.Contains("haoyou") ? Channel.Haoyou : Channel.Nothing;
        loadingManager.SetChannel();
    }

    public float PlayerPrefsGetFloat(string key) => World.Preferences.GetFloat(key);
    public void PlayerPrefsSetFloat(string key, float value) => World.Preferences.SetFloat(key, value);
    public int GetStoryid() => PlayerPrefsGetInt("storyid", 0);

    Battle FightArenaMap() => SetUp(CreateArenaFightMap());
    ArenaFight CreateArenaFightMap() => new(playermanager.getArenaFightList());
}
