using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using System.Text;

namespace Halvex.Desktop;

/// <summary>
/// What MonoGame's own window library knows and MonoGame does not pass on:
/// input as a queue, so that no quick tap falls between two frames, input methods, and the clipboard.
/// </summary>
static unsafe class Sdl
{
    const string Library = "SDL2";
    const uint HiddenOrMinimised = 0x48, Maximised = 0x80;

    public enum Kind : uint { Window = 0x200, KeyDown = 0x300, TextEditing = 0x302, TextInput, MouseMotion = 0x400, MouseDown, MouseUp, MouseWheel }

    public enum WindowChange : byte { Hidden = 2, Minimised = 7, GotKeys = 12, LostKeys }

    [StructLayout(LayoutKind.Explicit, Size = 56)]
    public struct Event
    {
        [FieldOffset(0)] public Kind Kind;
        [FieldOffset(12)] fixed byte text[32];
        [FieldOffset(12)] public WindowChange Change;
        [FieldOffset(13)] public byte Repeat;
        [FieldOffset(16)] public byte Button;
        [FieldOffset(20)] public int KeyCode;
        [FieldOffset(24)] public ushort Modifiers;
        [FieldOffset(20)] public int X;
        [FieldOffset(24)] public int Y;
        [FieldOffset(20)] public int WheelY;

        public string Text
        {
            get
            {
                fixed (byte* start = text)
                    return Marshal.PtrToStringUTF8((nint)start) ?? "";
            }
        }
    }

    static Sdl()
    {
        var file = OperatingSystem.IsWindows() ? "SDL2.dll" : OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib" : "libSDL2-2.0.so.0";
        NativeLibrary.SetDllImportResolver(typeof(Sdl).Assembly, (name, assembly, paths) => name == Library ? NativeLibrary.Load(file, assembly, paths) : 0);
    }

    public static ConcurrentQueue<Event> Events { get; } = [];

    public const string HowToInstall = "It lacks a library to draw with. On Debian and Ubuntu, this brings it: apt install libgl1 libgl1-mesa-dri";

    /// <summary>Without a display the library draws for nobody, and does not complain.</summary>
    public static bool HasDisplay => Marshal.PtrToStringUTF8(SDL_GetCurrentVideoDriver()) is not (null or "offscreen" or "dummy");

    /// <summary>A bare Linux has nothing that opens a window and draws in it.</summary>
    public static bool LacksLibrary => OperatingSystem.IsLinux()
        && new[] { "libX11.so.6", "libXext.so.6", "libGL.so.1" }.Any(library => !NativeLibrary.TryLoad(library, out _));

    /// <summary>The room on the screen where the window opens: on Linux the one with the mouse, elsewhere the first.</summary>
    public static Vector2 Desktop
    {
        get
        {
            Xna.Point mouse;
            SDL_GetGlobalMouseState(&mouse.X, &mouse.Y);
            return RoomOn(OperatingSystem.IsLinux() ? SDL_GetPointDisplayIndex(&mouse) : 0);
        }
    }

    public static bool IsOutOfSight(nint window) => (SDL_GetWindowFlags(window) & HiddenOrMinimised) != 0;

    /// <summary>A tiling desktop doesn't call a window maximised, but makes it as high or as wide as the screen.</summary>
    public static bool IsSizedByDesktop(nint window, Vector2 size)
    {
        var room = RoomOn(SDL_GetWindowDisplayIndex(window));
        return (SDL_GetWindowFlags(window) & Maximised) != 0 || size.X >= room.X || size.Y >= room.Y;
    }

    public static void Listen()
    {
        SDL_SetHint(Utf8("SDL_IME_SHOW_UI"), Utf8("1"));
        SDL_SetHint(Utf8("SDL_MOUSE_FOCUS_CLICKTHROUGH"), Utf8("1"));
        SDL_AddEventWatch(&Watch, 0);
        SDL_StopTextInput();
    }

    /// <summary>Takes text for a field at these pixels, or none: an input method must not swallow the keys that steer.</summary>
    public static void TakeText(Xna.Rectangle? field)
    {
        if (field is not { } area)
        {
            SDL_StopTextInput();
            return;
        }
        SDL_StartTextInput();
        SDL_SetTextInputRect(&area);    // Windows has no use for the place until it takes text
    }

    /// <summary>Without a player it may go dark, or a laptop is empty in the morning.</summary>
    public static void KeepScreenOn(bool on)
    {
        if (on)
            SDL_DisableScreenSaver();
        else
            SDL_EnableScreenSaver();
    }

    public static string ReadClipboard()
    {
        var text = SDL_GetClipboardText();
        var copy = Marshal.PtrToStringUTF8(text) ?? "";
        SDL_free(text);
        return copy;
    }

    public static void WriteClipboard(string text) => SDL_SetClipboardText(Utf8(text));

    public static void Browse(Uri address) => SDL_OpenURL(Utf8(address.AbsoluteUri));

    /// <summary>Tells of something that keeps the game from starting or from saving.</summary>
    public static void ShowMessage(string text) => SDL_ShowSimpleMessageBox(0x10, Utf8("Halvex"), Utf8(text), 0);

    [DllImport(Library, EntryPoint = "SDL_SetWindowMinimumSize")]
    public static extern void SetMinimumSize(nint window, int width, int height);

    [UnmanagedCallersOnly]
    static int Watch(nint state, Event* what)
    {
        if (what->Kind is Kind.Window or >= Kind.KeyDown and <= Kind.MouseWheel)
            Events.Enqueue(*what);
        return 0;
    }

    // Without what the system keeps for itself: taskbar, menu bar, dock.
    static Vector2 RoomOn(int screen)
    {
        Xna.Rectangle area;
        SDL_GetDisplayUsableBounds(screen, &area);
        return new(area.Width, area.Height);
    }

    static byte[] Utf8(string text) => Encoding.UTF8.GetBytes(text + '\0');

    [DllImport(Library)] static extern void SDL_AddEventWatch(delegate* unmanaged<nint, Event*, int> watch, nint state);
    [DllImport(Library)] static extern nint SDL_GetCurrentVideoDriver();
    [DllImport(Library)] static extern void SDL_GetDisplayUsableBounds(int display, Xna.Rectangle* area);
    [DllImport(Library)] static extern uint SDL_GetGlobalMouseState(int* x, int* y);
    [DllImport(Library)] static extern int SDL_GetPointDisplayIndex(Xna.Point* point);
    [DllImport(Library)] static extern int SDL_GetWindowDisplayIndex(nint window);
    [DllImport(Library)] static extern uint SDL_GetWindowFlags(nint window);
    [DllImport(Library)] static extern void SDL_DisableScreenSaver();
    [DllImport(Library)] static extern void SDL_EnableScreenSaver();
    [DllImport(Library)] static extern void SDL_StartTextInput();
    [DllImport(Library)] static extern void SDL_StopTextInput();
    [DllImport(Library)] static extern void SDL_SetTextInputRect(Xna.Rectangle* area);
    [DllImport(Library)] static extern nint SDL_GetClipboardText();
    [DllImport(Library)] static extern void SDL_free(nint memory);
    [DllImport(Library)] static extern void SDL_SetHint(byte[] name, byte[] value);
    [DllImport(Library)] static extern void SDL_SetClipboardText(byte[] text);
    [DllImport(Library)] static extern void SDL_OpenURL(byte[] address);
    [DllImport(Library)] static extern void SDL_ShowSimpleMessageBox(uint flags, byte[] title, byte[] text, nint window);
}
