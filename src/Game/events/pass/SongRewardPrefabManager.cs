namespace Halvex;

/// <summary>One level of the season pass, between its free and its bought rewards.</summary>
public class SongRewardPrefabManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public EnchantPrefabInfo[] items;   // two of the free track, two of the bought one
    public Text SongLvText;
    public SceneObject SongLock, reached;

    public int _songrewardidx;

    public void UpdateUI(int songrewardidx, int battlepasslv)
    {
        var row = Game.gamedata.getBattlePassRewardInfoInfo(_songrewardidx = songrewardidx);
        (SongLvText.text, reached.active, SongLock.active) = ($"{row.lv}", battlepasslv >= row.lv, battlepasslv < row.lv);
        items[..2].ShowRewards(SeasonPass.FreeRewards(row));
        items[2..].ShowRewards(SeasonPass.BoughtRewards(row));
    }
}
