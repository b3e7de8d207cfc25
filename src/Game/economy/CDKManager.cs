namespace Halvex;

/// <summary>The batches of gift codes that have been redeemed on this device.</summary>
public class CDKManager
{
    const string Key = "cdklist";

    int[] playercdklist = [];

    public void Init() => playercdklist = World.Preferences.GetDocument<CDKlist>(Key)?.cdkid ?? [];

    public bool CheckCDK(int keyid) => playercdklist.Contains(keyid);

    public void AddCDK(int keyid)
    {
        playercdklist = [.. playercdklist.Union([keyid])];
        World.Preferences.SetDocument(Key, new CDKlist { cdkid = playercdklist });
    }
}

public static partial class HalvexStruct
{
    public class CDKlist
    {
        public int[] cdkid = [];
    }
}
