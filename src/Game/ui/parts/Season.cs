namespace Halvex;

/// <summary>Gives the mountains beside the canvas the colour of this place. Of several that are drawn, the one in front counts.</summary>
public class Season : Component
{
    readonly Sprite? mountains = SpriteBank.At("MainUI/surround");

    /// <summary>For each land of the place, if it has several.</summary>
    public Color[] dyes = [];

    public int Land { get; set; }

    /// <summary>The colour of the hour, if the place has hours. The land's own shows through it.</summary>
    public Color? Tint { get; set; }

    protected override void Draw(in Pen pen) => World.Surround = (mountains, Color.Lerp(dyes[Land], Tint ?? dyes[Land], 0.7f));
}
