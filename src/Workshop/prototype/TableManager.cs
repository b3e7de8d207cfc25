namespace Halvex.Workshop;

/// <summary>The shop's tables, at which the customers buy.</summary>
public class TableManager : Component
{
    public SceneObject[] tables;
}
