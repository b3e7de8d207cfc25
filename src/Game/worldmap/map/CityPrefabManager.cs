namespace Halvex;

/// <summary>A city on the map: its building in its holder's colour, its name, its flag, and how many teams stand in it.</summary>
public class CityPrefabManager : MapView, IHitShape
{
    const float FlagSeconds = 0.5f, CapitalFlag = 1.5f;

    // By the city's quality.
    static readonly string[] Buildings = ["hut", "hut", "camp", "house", "palace", "gate"];

    // How high each of the three strips of the flag's letter stands, by frame.
    static readonly int[][] Waves = [[2, 1, 1], [1, 2, 1], [1, 2, 2], [2, 1, 2]];

    /// <summary>Further left and up than one of these, no roof reaches, but a neighbour's flag may.</summary>
    static readonly Vector2[] Eaves = [new(-42, 30), new(-30, 44)];

    // Bound by name from the document in assets/scenes.
    public Image Building, FlagBG;
    public Text TitleName, TeamCount;
    public Text[] FlagNames;
    public SceneObject[] FlagNamesBg, plates;   // the plates: the enemy's, the player's
    public SceneObject FlagPlane, cloth, TeamPlate, BoxTip;
    public Color enemyInk, ownInk;
    public Color[] cloths;  // of the flags: the player's, then by faction

    public int CityID;

    Sprite[] flags;
    int count;

    public void UpdateUI(int cityid)
    {
        var (row, city) = (Tables.getWorldMapCityInfo(cityid), Map.Cities.GetPlayerCityInfo(cityid));
        var faction = Map.Garrisons.FactionOf(cityid);
        var colour = Math.Clamp(city.IsOwn ? Game.Factions.playergroup : faction, 1, 4);
        CityID = cityid;
        (TitleName.text, BoxTip.active) = (row.name, city.IsOwn && city.cityRewardBoxInfos.Length > 0);
        Building.sprite = Game.gameresource.MainUI.LoadImage($"building_{Buildings[Math.Clamp(row.quality, 0, Buildings.Length - 1)]}_{colour}");
        plates.ShowOnly(city.IsOwn ? 1 : 0);

        (FlagPlane.active, FlagPlane.scale) = (Map.Commander.HasMainCity, new(cityid == Map.Commander.MainCity ? CapitalFlag : 1));
        FlagBG.color = cloths[city.IsOwn ? 0 : colour];
        foreach (var strip in FlagNames)
            (strip.text, strip.color) = city.IsOwn ? (Map.Commander.playerCommanderInfo.flagname, ownInk) : (ChineseConfig.PlayerGroupType[faction], enemyInk);
        UpdateTeamCout(!city.IsOwn ? city.entmyCityInfo.Length : Map.Teams.GetPlayerCityTeamInfoList(cityid).Count);
    }

    /// <summary>The flag beside it is part of the city.</summary>
    public bool Contains(Vector2 point) =>
        sceneObject.Rect.Contains(point) && !Array.Exists(Eaves, end => point.X < end.X && point.Y > end.Y) || cloth.visible && IsOnCloth(point);

    protected override void OnCreate() => flags = Game.gameresource.MainUI.Frames("flag_");

    protected override void OnShown() => Repeat(FlagSeconds, OpenFlag, realTime: true);

    protected override void OnHidden() => Cancel(OpenFlag);

    bool IsOnCloth(Vector2 point) => cloth.WorldRect.Contains(Vector2.Transform(point, sceneObject.ToWorld));

    void UpdateTeamCout(int teamcount) => (TeamCount.text, TeamPlate.active) = ($"{teamcount}", teamcount > 0);

    void OpenFlag()
    {
        FlagBG.sprite = flags[count];
        UpdateBgPostion(count % Waves.Length);
        count = (count + 1) % flags.Length;
    }

    void UpdateBgPostion(int idx)
    {
        for (var strip = 0; strip < FlagNamesBg.Length; strip++)
            FlagNamesBg[strip].position.Y = Waves[idx][strip];
    }
}
