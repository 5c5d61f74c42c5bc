using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Lexiglade.Engine;

/// <summary>The program's one window, with the screen that fills it. For the main thread only.</summary>
internal sealed unsafe class Window : IDisposable
{
    private const SDL_WindowFlags Unusual =
        SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_MINIMIZED;

    private readonly SDL_Window* handle;
    private readonly nint[] cursors = new nint[Enum.GetValues<CursorShape>().Length];
    private CursorShape cursor;
    private Rect? textArea;

    private Window(string title, WindowPlace place, GraphicsPath graphics)
    {
        Place = place;
        handle = Create(title, place, openGl: graphics != GraphicsPath.Cpu);
        try
        {
            Screen = graphics == GraphicsPath.Cpu
                ? new SurfaceScreen(handle)
                : new GlScreen(handle, onlyOnCard: graphics == GraphicsPath.Best);
        }
        catch (WindowException)
        {
            SDL_DestroyWindow(handle);
            throw;
        }

        SDL_SetWindowMinimumSize(handle, WindowPlace.LeastWidth, WindowPlace.LeastHeight);
    }

    public Screen Screen { get; }

    public bool HasFocus => Has(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS);

    /// <summary>Where the window last lay while it was neither full screen, maximised nor minimised.</summary>
    public WindowPlace Place { get; private set; }

    /// <summary>How many pixels make one of the window system's units, in which the pointer's position comes.</summary>
    public float Density => SDL_GetWindowPixelDensity(handle) is > 0 and var density ? density : 1;

    /// <summary>The frames a second of the display on which the window lies.</summary>
    public float RefreshRate
    {
        get
        {
            var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(handle));
            return mode != null && mode->refresh_rate > 0 ? mode->refresh_rate : 60;
        }
    }

    /// <summary>Makes the window, which is still hidden. If OpenGL is not available, the CPU draws.</summary>
    public static Window Open(string title, WindowPlace place, GraphicsPath graphics)
    {
        try
        {
            if (graphics == GraphicsPath.OpenGl || (graphics == GraphicsPath.Best && Video.MayHaveCard))
                return new Window(title, place, graphics);
        }
        catch (WindowException trouble)
        {
            if (graphics == GraphicsPath.OpenGl)
                Log.Warning($"Drawing on the CPU instead of OpenGL: {trouble.Message}");
        }

        return new Window(title, place, GraphicsPath.Cpu);
    }

    public void Show() => SDL_ShowWindow(handle);
    public void SetTitle(string title) => SDL_SetWindowTitle(handle, title);
    public void Flash() => SDL_FlashWindow(handle, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);

    /// <summary>Asks the window system for the focus, which comes later as an event, or not at all.</summary>
    public void BringForward()
    {
        if (Has(SDL_WindowFlags.SDL_WINDOW_MINIMIZED))
            SDL_RestoreWindow(handle);

        SDL_RaiseWindow(handle);
    }

    public void ToggleFullScreen() => SDL_SetWindowFullscreen(handle, !Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN));

    public void SetIcon(SKBitmap icon)
    {
        const SDL_PixelFormat Format = SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888;
        var surface = SDL_CreateSurfaceFrom(icon.Width, icon.Height, Format, icon.GetPixels(), icon.RowBytes);
        SDL_SetWindowIcon(handle, surface);
        SDL_DestroySurface(surface);
    }

    /// <summary>Sets the size, which may be smaller than the player can make the window.</summary>
    public void Resize(int width, int height)
    {
        SDL_SetWindowMinimumSize(handle, Math.Min(width, WindowPlace.LeastWidth), Math.Min(height, WindowPlace.LeastHeight));
        SDL_SetWindowSize(handle, width, height);
        SDL_SyncWindow(handle);
    }

    public void NotePlace()
    {
        int x, y, width, height;
        if (!Has(Unusual) && SDL_GetWindowPosition(handle, &x, &y) && SDL_GetWindowSize(handle, &width, &height))
            Place = new WindowPlace(x, y, width, height);
    }

    public void SetCursor(CursorShape shape)
    {
        if (shape == cursor)
            return;

        cursor = shape;
        ref nint made = ref cursors[(int)shape];
        if (made == 0)
            made = (nint)SDL_CreateSystemCursor(SystemCursor(shape));

        SDL_SetCursor((SDL_Cursor*)made);
    }

    /// <summary>Turns on typed text and the input method, which shows its suggestions beside this area. Null turns both off.</summary>
    /// <param name="area">In the window's units, with y downwards.</param>
    public void SetTextArea(Rect? area)
    {
        if (area == textArea)
            return;

        textArea = area;
        if (area is not { } field)
        {
            SDL_StopTextInput(handle);
            return;
        }

        var box = new SDL_Rect { x = (int)field.X, y = (int)field.Y, w = (int)field.Width, h = (int)field.Height };
        SDL_SetTextInputArea(handle, &box, cursor: 0);
        if (!SDL_TextInputActive(handle))
            SDL_StartTextInput(handle);
    }

    /// <summary>Closes the window at the end of the program.</summary>
    public void Leave()
    {
        // On X11 the window closes with the process. If SDL destroys it, SDL may use a frame that the window manager has just removed, and
        // Xlib then ends the program with an error.
        if (SDL_GetCurrentVideoDriver() == "x11")
            Screen.Dispose();
        else
            Dispose();
    }

    public void Dispose()
    {
        Screen.Dispose();
        foreach (nint made in cursors)
            SDL_DestroyCursor((SDL_Cursor*)made);

        SDL_DestroyWindow(handle);
    }

    private static SDL_Window* Create(string title, WindowPlace place, bool openGl)
    {
        var flags = SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (openGl)
            flags |= GlScreen.AskForContext();

        var wishes = SDL_CreateProperties();
        SDL_SetStringProperty(wishes, SDL_PROP_WINDOW_CREATE_TITLE_STRING, title);
        SDL_SetNumberProperty(wishes, SDL_PROP_WINDOW_CREATE_X_NUMBER, place.X);
        SDL_SetNumberProperty(wishes, SDL_PROP_WINDOW_CREATE_Y_NUMBER, place.Y);
        SDL_SetNumberProperty(wishes, SDL_PROP_WINDOW_CREATE_WIDTH_NUMBER, place.Width);
        SDL_SetNumberProperty(wishes, SDL_PROP_WINDOW_CREATE_HEIGHT_NUMBER, place.Height);
        SDL_SetNumberProperty(wishes, SDL_PROP_WINDOW_CREATE_FLAGS_NUMBER, (long)flags);
        var window = SDL_CreateWindowWithProperties(wishes);
        SDL_DestroyProperties(wishes);
        return window != null ? window : throw new WindowException($"no window can be opened ({SDL_GetError()})");
    }

    private static SDL_SystemCursor SystemCursor(CursorShape shape) => shape switch
    {
        CursorShape.Hand => SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER,
        CursorShape.Text => SDL_SystemCursor.SDL_SYSTEM_CURSOR_TEXT,
        _ => SDL_SystemCursor.SDL_SYSTEM_CURSOR_DEFAULT,
    };

    private bool Has(SDL_WindowFlags any) => (SDL_GetWindowFlags(handle) & any) != 0;
}
