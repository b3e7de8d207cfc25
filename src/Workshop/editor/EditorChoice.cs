namespace Halvex.Workshop;

/// <summary>Offers the rows of a table by name.</summary>
public class EditorChoice : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public Text title;
    public Button template;
    public Scroll list;

    Pool<Button> options;

    public void Show(string what, OrderedDictionary<int, string> names, int current, Action<int> chosen)
    {
        Show();
        title.text = what;
        options.Fill(names, (option, row) =>
        {
            var label = option.sceneObject.Children[0].Get<Text>();
            (option.sceneObject.name, label.text, label.color) = (row.Value, row.Value, Palette.Get(row.Key == current ? "cinnabar" : "ink"));
            option.onClick = () =>
            {
                Hide();
                chosen(row.Key);
            };
        });
        sceneObject.Arrange();
        list.offset = Vector2.Zero;
        list.Reveal(options.All[Math.Max(0, names.IndexOf(current))].sceneObject);
    }

    protected override void OnCreate()
    {
        options = new(() => Documents.Copy(template));
        btns.OnClick(_ => Hide());
    }
}
