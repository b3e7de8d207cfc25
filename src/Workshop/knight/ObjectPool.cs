namespace Halvex.Workshop;

/// <summary>Objects by the name of their template. The one that has been idle longest is handed out first.</summary>
public sealed class ObjectPool
{
    static ObjectPool? instance;

    readonly SceneObject root = World.Root;
    readonly Dictionary<string, List<SceneObject>> pool = [];
    readonly Dictionary<string, SceneObject> prefabs = [];

    /// <summary>A scene that starts anew has lost its objects, and gets a new pool.</summary>
    public static ObjectPool GetInstance() => instance?.root == World.Root ? instance : instance = new();

    public SceneObject GetObj(string objName)
    {
        if (pool.GetValueOrDefault(objName) is [var oldest, ..] idle)
        {
            idle.RemoveAt(0);
            oldest.active = true;
            return oldest;
        }

        if (!prefabs.TryGetValue(objName, out var prefab))
            (prefabs[objName] = prefab = Documents.Create("Prefab/" + objName, root)).active = false;
        return Documents.Copy(prefab);
    }

    /// <summary>Also cancels the object's timed calls: a return that is still pending would end its next use.</summary>
    public void RecycleObj(SceneObject obj)
    {
        if (!obj.active)
            return;
        obj.active = false;
        foreach (var component in obj.Components)
            component.CancelAll();
        pool.TryAdd(obj.name, []);
        pool[obj.name].Add(obj);
    }
}
