namespace Halvex;

/// <summary>Shows a piece's description. Each document places the lines that it has room for.</summary>
public class PieceView : Component
{
    // Bound by name from the document in assets/scenes.
    public Text? Name, Grade, Level, Values, Lines, SkillHeading, SkillName, SkillHint, SkillDesc, Wearer;

    /// <summary>What stands between two stats, and between two lines.</summary>
    public string separator = "  ";

    static HalvexManager Game => HalvexManager.instance;

    public void Show(EquipInfo piece)
    {
        var words = new PieceDescription(Game.gamedata, piece);
        Write(Name, piece.name, piece.quality);
        Write(Grade, words.Grade.name, words.Grade.quality);
        Write(Values, string.Join(separator, words.StatLines), piece.quality);
        Write(SkillHeading, words.SkillHeading, piece.quality);
        Write(SkillName, words.SkillName, piece.quality);
        Level?.text = string.Format(ChineseConfig.PlayerInfo[10], piece.level, piece.levelMax);
        Lines?.text = piece.open == 1 ? string.Join(separator, words.EnchantLines) : "";
        SkillHint?.text = words.SkillHint;
        SkillDesc?.text = words.SkillText;
        if (Wearer != null)
            (Wearer.text, Wearer.color) = WearerOf(piece);
    }

    static void Write(Text? line, string words, int quality)
    {
        if (line != null)
            (line.text, line.color) = (words, Look.InkOf(quality));
    }

    // A model of the catalogue is nobody's.
    static (string, Color) WearerOf(EquipInfo piece) => piece switch
    {
        { equipindex: 0 } => (piece.buffid != 0 ? piece.skilldesc : "", Palette.Get("ink-soft")),
        { equipplayerid: 0 } when PieceDescription.IsForged(piece) => ("无人穿戴，收在库里", Palette.Get("ink-soft")),
        { equipplayerid: 0 } => (PieceDescription.MeltingNotice, Palette.Get("cinnabar")),
        _ => ($"{Look.Of(Game.playermanager.GetPlayerInfo(piece.equipplayerid)).Name}穿戴中", Palette.Get("teal")),
    };
}
