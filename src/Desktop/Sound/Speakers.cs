using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Halvex.Desktop;

/// <summary>
/// Plays what the world wants heard, on a thread of its own, so that a long frame leaves no gap in the music.
/// It begins with the first sound. Without a device the game goes on in silence.
/// </summary>
sealed class Speakers : IDisposable
{
    const int MillisecondsBetweenLooks = 5, MillisecondsBetweenTries = 500, PatienceAtEnd = 1000, MostCuesLate = 3;

    readonly Mixer mixer = new();
    readonly HashSet<string> learnt = [];
    readonly ConcurrentQueue<Cue> cues = [];
    readonly AutoResetEvent news = new(false);
    volatile string? music;
    volatile bool closed;
    Thread? thread;

    public void Play(Cue cue)
    {
        if (closed)
            return;
        if (learnt.Add(cue.Effect))
        {
            // To unpack it may take longer than the device can wait.
            Task.Run(() =>
            {
                mixer.Learn(cue.Effect);
                cues.Enqueue(cue);
                news.Set();
            });
        }
        else
        {
            cues.Enqueue(cue);
        }
        Wake();
    }

    public void Update(string? wantedMusic)
    {
        if (wantedMusic == music)
            return;
        music = wantedMusic;
        Wake();
    }

    public void Dispose()
    {
        closed = true;
        news.Set();

        // A sound server that hangs must not keep the game from being saved, nor its library the program from ending.
        if (thread?.Join(PatienceAtEnd) == false && !OperatingSystem.IsWindows())
            AppDomain.CurrentDomain.ProcessExit += (_, _) => _exit(Environment.ExitCode);
    }

    void Wake()
    {
        if (thread == null)
        {
            thread = new(Run) { IsBackground = true, Priority = ThreadPriority.Highest };
            thread.Start();
        }
        news.Set();
    }

    void Run()
    {
        try
        {
            using var device = new SoundDevice();
            if (!Connect(device) && OperatingSystem.IsLinux())
            {
                // Each further try would write a dozen lines to the terminal.
                Log.Warning("There is no sound device; the game stays silent.");
                closed = true;
            }
            while (!closed)
            {
                if (device.IsConnected)
                    Serve(device);
                else if (!Connect(device))
                    Thread.Sleep(MillisecondsBetweenTries);
            }
        }
        catch (Exception error)
        {
            Log.Error(error);
        }
        closed = true;
        mixer.Dispose();
    }

    // That can take long. Of what was to be heard meanwhile, only the latest is made up for.
    bool Connect(SoundDevice device)
    {
        var connected = device.Connect();
        while (cues.Count > MostCuesLate)
            cues.TryDequeue(out _);
        return connected;
    }

    void Serve(SoundDevice device)
    {
        while (cues.TryDequeue(out var cue))
            mixer.Play(cue);
        mixer.Music = music;
        if (!mixer.IsSilent)
            device.Fill(mixer);
        news.WaitOne(mixer.IsSilent ? Timeout.Infinite : MillisecondsBetweenLooks);
    }

    [DllImport("libc")] static extern void _exit(int code);
}
