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

    // The queue holds 67 ms: short enough for a blow, long enough for a busy machine.
    const int Buffers = 5, BlocksInBuffer = 4;

    readonly short[] samples = new short[2 * Mixer.Block * BlocksInBuffer];
    readonly Stack<uint> free = new(Buffers);
    nint device, context;
    uint source;

    /// <summary>False, if there is none. Where one was pulled out, the system's next takes over.</summary>
    public bool Connect()
    {
        var connected = 0;
        if (device != 0)
            alcGetIntegerv(device, Connected, 1, &connected);
        if (connected != 0)
            return true;

        Dispose();
        try
        {
            device = alcOpenDevice(0);
        }
        catch (DllNotFoundException)
        {
            return false;
        }
        if (device == 0)
            return false;
        context = alcCreateContext(device, 0);
        alcSetThreadContext(context);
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
        device = 0;
    }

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
