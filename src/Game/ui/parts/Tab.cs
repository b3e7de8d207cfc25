namespace Halvex;

/// <summary>One of a row of <see cref="Tabs"/>.</summary>
public class Tab : Component
{
    /// <summary>What shows while it is the chosen one.</summary>
    public SceneObject chosen;

    public RedDot? dot;
}
