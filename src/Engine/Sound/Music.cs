namespace Halvex.Engine;

/// <summary>A piece of music that belongs to a scene object. Only one piece plays at a time.</summary>
public sealed class Music : Component
{
    public string piece = "";

    public bool isPlaying => World.Audio.Music == piece;

    public void Play() => World.Audio.Music = piece;

    public void Stop()
    {
        if (isPlaying)
            World.Audio.Music = null;
    }
}
