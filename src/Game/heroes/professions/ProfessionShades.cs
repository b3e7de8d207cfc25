namespace Halvex;

/// <summary>Professions that lie further down the tree: their shadows in ink, and their names. The fewer there are, the larger they stand.</summary>
public class ProfessionShades : Component
{
    const int MostAbreast = 7;

    /// <summary>A figure's picture is empty on both sides, and may lie over its neighbour's.</summary>
    const float Overlap = 28;

    // Bound by name from the document in assets/scenes.
    public Image[] figures;
    public Text[] names;

    public Vector2 room;
    public float widest;

    public void Show(List<ProfessionInfo> professions)
    {
        var (grid, caption) = (sceneObject.Get<Grid>(), names[0].fontSize * 1.25f);
        var (abreast, lines) = (Math.Clamp(professions.Count, 1, MostAbreast), professions.Count > MostAbreast ? 2 : 1);
        var width = Math.Min(widest, room.X / abreast);
        (grid.columns, grid.cell) = (abreast, new(width, Math.Min(width + Overlap + caption, room.Y / lines)));

        sceneObject.active = true;
        figures.Fill(professions, (figure, profession) =>
            (figure.sprite, figure.sceneObject.size) = (Look.Idle(profession).FirstOrDefault(), grid.cell + new Vector2(Overlap, -caption)));
        names.Fill(professions, (name, profession) => name.text = profession.name);
    }
}
