namespace Halvex;

/// <summary>The button of one difficulty. The advised one is red, and answers to Enter.</summary>
public class DifficultyRow : Component
{
    // Bound by name from the document in assets/scenes.
    public Text Name, Enemies, Fragments;
    public StarBar stars;
    public PriceTag price;
    public SceneObject Lock, Plate;

    public void Show(Bout bout, bool open, bool advised)
    {
        var (button, plate) = (sceneObject.Get<Button>(), advised ? "button_red" : "button_teal");
        sceneObject.Get<Image>().sprite = SpriteBank.At(open ? plate : plate + "_off");
        button.keys = advised ? [Key.Enter] : [];
        (Name.text, Lock.active) = (bout.DifficultyName, !open);
        stars.ShowLevel(bout.Difficulty + 1);
    }

    /// <summary>How strong the enemies are, in red for a hopeless fight.</summary>
    public void ShowEnemies(Might enemies, bool hopeless)
    {
        Plate.active = true;
        (Enemies.text, Enemies.color) = ($"敌{enemies}", Palette.Get(hopeless ? "flame" : "paper-light"));
    }
}
