using Halvex.Net;

namespace Halvex;

/// <summary>Put into a scene, it tries whether the backend answers. Nothing in the game uses it.</summary>
public class NewWenRequest : Component
{
    protected override async void OnCreate()
    {
        Log.Info("GetResourceList");
        if (await HalvexManager.instance.web.Post(WebCall.ResourceList, ("accountid", "1001")) is { } reply)
            Log.Info(reply);
    }
}
