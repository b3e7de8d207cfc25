namespace Halvex;

/// <summary>Some of the shop's tabs under one sign. They show while one of them is chosen; the sign leads to the first.</summary>
public class ShopAisle : Component
{
    // Bound by name from the document in assets/scenes.
    public SceneObject sign, leaves;
    public RedDot dot;

    public bool Holds(Tab tab) => tab.sceneObject.parent == leaves;
}
