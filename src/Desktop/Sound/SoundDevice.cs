using System.Runtime.InteropServices;

namespace Halvex.Desktop;

/// <summary>
/// What the player hears with, as a short queue of buffers. It belongs to the thread that connects it.
/// MonoGame brings the library, but lets only the game's own thread play.
/// </summary>
sealed unsafe class SoundDevice : IDisposable
{
    const string Library = "openal";
    const int Stereo16 = 0x1103, State = 0x1010, Playing = 0x1012, Processed = 0x1016, Connected = 0x313;
    const int PlaybackDevice = 0x19D4, DefaultDeviceChanged = 0x19D6;

    // The queue holds 67 ms: short enough for a blow, long enough for a busy machine.
    const int Buffers = 5, BlocksInBuffer = 4;

    // Looks at a device that takes nothing: after half a second it is late, after two it is given up.
    const int Late = 100, Lost = 400;

    // The library says so on a thread of its own.
    static volatile bool isOutdated;

    readonly short[] samples = new short[2 * Mixer.Block * BlocksInBuffer];
    readonly Stack<uint> free = new(Buffers);
    nint device, context;
    uint source;
    int looksInVain;

    /// <summary>It is there, takes samples, and is still the one that the player chose.</summary>
    public bool IsConnected
    {
        get
        {
            var connected = 0;
            if (context != 0 && !isOutdated && looksInVain < Lost)
                alcGetIntegerv(device, Connected, 1, &connected);
            return connected != 0;
        }
    }

    /// <summary>Opens the one that the system has chosen by now. False, if there is none.</summary>
    public bool Connect()
    {
        Dispose();
        (isOutdated, looksInVain) = (false, 0);
        try
        {
            device = alcOpenDevice(0);
        }
        catch (DllNotFoundException)
        {
            return false;
        }
        if (device == 0 || (context = alcCreateContext(device, 0)) == 0)
            return false;
        alcSetThreadContext(context);
        Listen();
        fixed (uint* made = &source)
            alGenSources(1, made);
        free.Clear();
        for (uint i = 0, buffer; i < Buffers; i++, free.Push(buffer))
            alGenBuffers(1, &buffer);
        return true;
    }

    /// <summary>Takes samples for every buffer that has been played.</summary>
    public void Fill(Mixer mixer)
    {
        int played, state;
        alGetSourcei(source, Processed, &played);
        looksInVain = played > 0 ? 0 : looksInVain + 1;
        if (looksInVain > Late)
            mixer.Render(samples);      // what can't be heard in its time is not made up for
        for (uint buffer; played > 0; played--, free.Push(buffer))
            alSourceUnqueueBuffers(source, 1, &buffer);

        while (free.TryPop(out var buffer))
        {
            mixer.Render(samples);
            fixed (short* start = samples)
                alBufferData(buffer, Stereo16, start, samples.Length * sizeof(short), Mixer.Rate);
            alSourceQueueBuffers(source, 1, &buffer);
        }

        alGetSourcei(source, State, &state);
        if (state != Playing)
            alSourcePlay(source);
    }

    public void Dispose()
    {
        if (device == 0)
            return;
        alcSetThreadContext(0);
        alcDestroyContext(context);
        alcCloseDevice(device);
        device = context = 0;
    }

    // Only Linux itself moves what sounds to the device that the player chooses.
    static void Listen()
    {
        if (OperatingSystem.IsLinux())
            return;
        var call = (delegate* unmanaged<delegate* unmanaged<int, int, nint, int, byte*, nint, void>, nint, void>)
            alcGetProcAddress(0, "alcEventCallbackSOFT");
        var control = (delegate* unmanaged<int, int*, byte, byte>)alcGetProcAddress(0, "alcEventControlSOFT");
        var change = DefaultDeviceChanged;
        call(&Hear, 0);
        control(1, &change, 1);
    }

    [UnmanagedCallersOnly]
    static void Hear(int change, int kind, nint device, int length, byte* message, nint state) => isOutdated |= kind == PlaybackDevice;

    [DllImport(Library)] static extern nint alcGetProcAddress(nint device, [MarshalAs(UnmanagedType.LPStr)] string name);
    [DllImport(Library)] static extern nint alcOpenDevice(nint name);
    [DllImport(Library)] static extern byte alcCloseDevice(nint device);
    [DllImport(Library)] static extern nint alcCreateContext(nint device, nint attributes);
    [DllImport(Library)] static extern void alcDestroyContext(nint context);
    [DllImport(Library)] static extern byte alcSetThreadContext(nint context);
    [DllImport(Library)] static extern void alcGetIntegerv(nint device, int name, int size, int* values);
    [DllImport(Library)] static extern void alGenSources(int count, uint* sources);
    [DllImport(Library)] static extern void alGenBuffers(int count, uint* buffers);
    [DllImport(Library)] static extern void alBufferData(uint buffer, int format, short* data, int size, int rate);
    [DllImport(Library)] static extern void alSourceQueueBuffers(uint source, int count, uint* buffers);
    [DllImport(Library)] static extern void alSourceUnqueueBuffers(uint source, int count, uint* buffers);
    [DllImport(Library)] static extern void alGetSourcei(uint source, int name, int* value);
    [DllImport(Library)] static extern void alSourcePlay(uint source);
}
