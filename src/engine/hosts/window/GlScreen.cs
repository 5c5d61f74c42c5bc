using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Lexiglade.Engine;

/// <summary>Draws the window with OpenGL. After any change, the whole picture is drawn again, from textures that Skia keeps.</summary>
internal sealed unsafe class GlScreen : Screen
{
    private const int StencilBits = 8;
    private const uint GlRenderer = 0x1F01, GlRgba8 = 0x8058;

    /// <summary>Names of OpenGL versions that run on the CPU. They are several times slower than our own painting there.</summary>
    private static readonly string[] SoftwareRenderers = ["llvmpipe", "softpipe", "swrast", "SwiftShader", "GDI Generic", "Basic Render"];

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* gl;
    private readonly GRContext context;
    private readonly Brush brush = new();
    private GRBackendRenderTarget? target;
    private SKSurface? surface;
    private SKCanvas? canvas;

    /// <exception cref="WindowException">OpenGL is missing or not suitable.</exception>
    public GlScreen(SDL_Window* window, bool onlyOnCard)
    {
        this.window = window;
        gl = SDL_GL_CreateContext(window);
        if (gl == null)
            throw new WindowException($"there is no OpenGL ({SDL_GetError()})");

        if ((onlyOnCard && IsSoftware()) || MakeSkiaContext() is not { } made)
        {
            SDL_GL_DestroyContext(gl);
            throw new WindowException("this OpenGL is of no use");
        }

        context = made;
        SDL_GL_SetSwapInterval(1);
    }

    /// <summary>Sets what OpenGL needs, and returns the flag for the window. Call this before the window is made.</summary>
    public static SDL_WindowFlags AskForContext()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, StencilBits);
        return SDL_WindowFlags.SDL_WINDOW_OPENGL;
    }

    public override void Fit()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        if ((width == Width && height == Height) || width <= 0 || height <= 0)
            return;

        (Width, Height) = (width, height);
        DropSurface();
        target = new GRBackendRenderTarget(width, height, sampleCount: 0, StencilBits, new GRGlFramebufferInfo(fboId: 0, GlRgba8));
        surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        canvas = surface?.Canvas ?? throw Lost();
    }

    public override void Show(Painter painter)
    {
        brush.Paint(painter, canvas!);
        context.Flush();
        if (context.IsAbandoned || !SDL_GL_SwapWindow(window))
            throw Lost();
    }

    public override void Dispose()
    {
        // The graphics card frees the memory with the context. A lost context must not be used, not even to free something.
        context.AbandonContext();
        DropSurface();
        brush.Dispose();
        context.Dispose();
        SDL_GL_DestroyContext(gl);
    }

    private static GRContext? MakeSkiaContext()
    {
        // SDL returns an address for every name, even for EGL's. Skia would call those and crash on a context made by GLX.
        using var functions = GRGlInterface.Create(name =>
            name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
        return functions == null ? null : GRContext.CreateGl(functions);
    }

    private static bool IsSoftware()
    {
        var getString = (delegate* unmanaged<uint, nint>)SDL_GL_GetProcAddress("glGetString"u8);
        return getString == null || Marshal.PtrToStringUTF8(getString(GlRenderer)) is not { } name || SoftwareRenderers.Any(name.Contains);
    }

    private static WindowException Lost() => new($"the graphics context was lost ({SDL_GetError()})");

    private void DropSurface()
    {
        surface?.Dispose();
        target?.Dispose();
    }
}
