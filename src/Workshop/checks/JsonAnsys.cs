namespace Halvex.Workshop;

/// <summary>Writes records within a record as JSON, and reads them back.</summary>
public class JsonAnsys : Check
{
    protected override void OnCreate()
    {
        base.OnCreate();
        var json = RecordJson.Write(new GameStructs.PlayerInfos
        {
            Titles = [new() { desc = "213" }, new() { desc = "213" }],
            Tasks = [new() { desc = "111" }, new() { desc = "111" }],
        });
        Log.Info(json);
        Log.Info($"{RecordJson.Read<GameStructs.PlayerInfos>(json).Tasks.Length}");
    }
}
