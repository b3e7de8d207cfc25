/*
 * Passes a small nested class with a number, a fraction and a Chinese name through RecordJson and
 * logs the text.
 */
namespace Halvex.Workshop;

/// <summary>Writes a plain record as JSON.</summary>
public class JsonTest : Component
{
    public class MyJsonClass
    {
        public int level;
        public float timeElapsed;
        public string playerName;
    }

    protected override void OnCreate() =>
        Log.Info("json =- > " + RecordJson.Write(new MyJsonClass { level = 1, timeElapsed = 47.5f, playerName = "赵云" }));
}
