namespace Halvex;

/// <summary>The player's options.</summary>
public static class HalvexGameSettingInfo
{
    public const int TopSpeed = 4;

    public static bool music, soundeffects;
    public static bool fight;           // the close-up of a blow in the grid battle
    public static bool auto;            // the grid battle plays itself
    public static int speed;            // the time scale of a battle
    public static bool stagecontinue;
    public static bool head, scale;     // head badges and map size of the grid battle; not saved
    public static int endless;          // 0 = against the clock, 1 = endless

    static HalvexGameSettingInfo() => Reset();

    /// <summary>The values that hold from the start of a scene until the saved ones are read.</summary>
    public static void Reset()
    {
        music = soundeffects = fight = true;
        auto = stagecontinue = head = scale = false;
        (speed, endless) = (1, 0);
    }

    public static void Load()
    {
        var saved = World.Preferences;
        soundeffects = saved.GetInt("sound") == 1;
        music = saved.GetInt("music") == 1;
        fight = false;  // at every start, whatever was saved
        auto = saved.GetInt("auto") == 1;
        endless = Math.Clamp(saved.GetInt("endless"), 0, 1);
        speed = Math.Clamp(saved.GetInt("speed"), 1, TopSpeed);
        stagecontinue = saved.GetInt("stagecontinue") == 1;
    }

    /// <summary>Music and effects at once; also before the other options are read.</summary>
    public static void ChooseSound(bool on)
    {
        music = soundeffects = on;
        SaveSound();
    }

    public static void Save()
    {
        SaveSound();
        var saved = World.Preferences;
        saved.SetInt("fight", fight ? 1 : 0);
        saved.SetInt("auto", auto ? 1 : 0);
        saved.SetInt("speed", speed);
        saved.SetInt("endless", endless);
        saved.SetInt("stagecontinue", stagecontinue ? 1 : 0);
    }

    static void SaveSound()
    {
        World.Preferences.SetInt("music", music ? 1 : 0);
        World.Preferences.SetInt("sound", soundeffects ? 1 : 0);
    }
}
