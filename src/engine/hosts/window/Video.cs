using SDL;
using static SDL.SDL3;

namespace Lexiglade.Engine;

/// <summary>The window system as a whole: whether there is one, its displays, and whether a graphics card is worth a try.</summary>
internal static unsafe class Video
{
    /// <summary>Whether to try OpenGL. On Linux this needs a device file, because a failed try costs 0.1 seconds and 64 MB.</summary>
    public static bool MayHaveCard =>
        !OperatingSystem.IsLinux() || Path.Exists("/dev/dri") || Path.Exists("/dev/nvidiactl") || Path.Exists("/dev/dxg");

    /// <summary>The parts of all displays that windows may use, the main display first.</summary>
    public static List<WindowPlace> Displays
    {
        get
        {
            List<WindowPlace> places = [];
            using var displays = SDL_GetDisplays();
            for (int i = 0; i < displays?.Count; i++)
            {
                SDL_Rect usable;
                if (SDL_GetDisplayUsableBounds(displays[i], &usable) && usable.h >= WindowPlace.LeastHeight)
                    places.Insert(displays[i] == SDL_GetPrimaryDisplay() ? 0 : places.Count, new(usable.x, usable.y, usable.w, usable.h));
            }

            return places.Count > 0 ? places : [new WindowPlace(0, 0, 1280, 800)];
        }
    }

    private static bool HasWayland => Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is { Length: > 0 };

    /// <summary>Throws if there is clearly no display, before anything of the program has run.</summary>
    public static void RequireDisplay()
    {
        bool isNamed = HasWayland || Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 };
        if (OperatingSystem.IsLinux() && !isNamed && Environment.GetEnvironmentVariable("SDL_VIDEO_DRIVER") == null)
            throw new WindowException("there is no display to open a window on (neither DISPLAY nor WAYLAND_DISPLAY is set)");
    }

    /// <exception cref="WindowException">There is no display.</exception>
    public static void Open(string programName)
    {
        // The last argument names the window's class, by which Linux desktops find the icon. Otherwise the class could be "dotnet".
        SDL_SetAppMetadata(programName, null, programName);
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"u8);
        SDL_SetHint(SDL_HINT_QUIT_ON_LAST_WINDOW_CLOSE, "0"u8);
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);

        // Windows refuses the focus to a program in the background, even if its player has just started it once more.
        SDL_SetHint(SDL_HINT_FORCE_RAISEWINDOW, "1"u8);
        SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0"u8);

        // With this extension a very short click, such as a tap on a touchpad, comes twice under window managers that see clicks first.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2"u8, "0"u8);

        // Otherwise SDL could choose a driver that shows nothing, and the game would run without a window.
        if (OperatingSystem.IsLinux())
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, HasWayland ? "wayland,x11" : "x11");

        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new WindowException($"there is no display to open a window on ({SDL_GetError()})");

        // Otherwise SDL shows the CPU's picture through software OpenGL, which takes ten times as long. Wayland has no other way.
        if (SDL_GetCurrentVideoDriver() == "x11")
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
    }

    /// <summary>Shows a text in a message box of the system, and returns when the player has closed it.</summary>
    public static void Alert(string title, string text)
    {
        if (!SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, title, text, null))
            Console.Error.WriteLine(text);
    }
}
