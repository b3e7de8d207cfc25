namespace Halvex;

/// <summary>How a unit of the grid battle appears, wherever it is shown.</summary>
public static class UnitLook
{
    /// <summary>The hero who stands for all common soldiers.</summary>
    const int Soldier = 2;

    static HalvexResources Banks => HalvexResources.Current;

    extension(PlayerInfo unit)
    {
        public bool IsSoldier => unit.PlayerId == Soldier;

        bool IsPlain => unit.IsSoldier && unit.PlayerSkinId == 0;

        /// <summary>A hero is known by his own figure, a soldier by that of his profession.</summary>
        public Sprite[] IdleFrames => unit.IsPlain ? Frames("idle", unit.PlayerProfession) : Look.Idle(unit.PlayerId, unit.PlayerSkinId);

        /// <summary>His head on a body of any profession: the "face", and the "hair" that hangs behind the shoulders of some.</summary>
        public Sprite? Head(string piece) => Banks.Idle.nameSpriteDir.GetValueOrDefault(
            $"{piece}_{(unit.IsPlain ? PictureOf(unit.PlayerProfession) : Look.Costume(unit.PlayerId, unit.PlayerSkinId))}");

        public Sprite? Face =>
            Banks.Head.LoadImage(unit.IsSoldier ? $"playerselect_icon_{unit.PlayerSelectIconId}" : $"head_{unit.PlayerIconId}");

        public Sprite? Slot => SpriteBank.At($"slot_{unit.PlayerQuality}");

        /// <summary>Empty for the lords of the abyss, who are as strong as those who face them.</summary>
        public string Level => unit.PlayerLevel > 0 ? $"LV:{unit.PlayerLevel}" : "";

        public Color SideColor => GameConfig.playertypecolor[(int)unit.PlayerMoveType];
    }

    /// <summary>A profession's frames of a kind: "idle", "attack" or "def". The latter two have no colours of their own.</summary>
    public static Sprite[] Frames(string kind, int profession) => Banks.Idle.Frames($"{kind}_{PictureOf(profession)}_");

    /// <summary>Where such frames take the colours of a face: cloth, accent and skin.</summary>
    public static Sprite[][] Dyes(string kind, int profession) =>
        Array.ConvertAll(["cloth", "accent", "skin"], part => Banks.Idle.Frames($"{kind}_{PictureOf(profession)}_{part}_"));

    /// <summary>It points to the right.</summary>
    public static Sprite? Weapon(int profession) => Banks.Idle.LoadImage($"weapon_{PictureOf(profession)}");

    public static Sprite? TypeSign(int protype) => Banks.Player.LoadImage($"Picon_{protype}");

    static int PictureOf(int profession) => HalvexData.Current.getProfessionInfo(profession).idleicon;
}
