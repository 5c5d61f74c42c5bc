using SDL;
using static SDL.SDL3;

namespace Lexiglade.Engine;

/// <summary>The window's own surface, painted on the CPU. Only the changed tiles are sent to the display.</summary>
internal sealed unsafe class SurfaceScreen(SDL_Window* window) : MemoryScreen
{
    private const SDL_PixelFormat OurFormat = SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888;

    private SDL_Surface* surface;

    /// <summary>The surface to paint into if the display uses another pixel format than ours.</summary>
    private SDL_Surface* between;

    private SDL_Rect[] sent = [];

    private bool IsHidden => (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_HIDDEN) != 0;

    // Every change of size destroys the surface, even one that is undone before the next frame. So SDL must be asked for it each time.
    public override void Fit()
    {
        surface = SDL_GetWindowSurface(window);
        if (surface == null)
            throw new WindowException($"the window has no surface to draw on ({SDL_GetError()})");

        var target = surface->format is OurFormat or SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888 ? surface : Between();
        if (target->pixels != Pixels.Address || target->w != Width || target->h != Height)
            Use(target->pixels, target->pitch, target->w, target->h);
    }

    public override void Show(Painter painter)
    {
        base.Show(painter);
        int count = JoinTiles(painter);
        fixed (SDL_Rect* rects = sent)
        {
            for (int i = 0; i < count && between != null; i++)
                SDL_BlitSurface(between, rects + i, surface, rects + i);

            if (!IsHidden)
                SDL_UpdateWindowSurfaceRects(window, rects, count);
        }
    }

    /// <summary>Sends the whole picture to the display again. Returns false if there is none.</summary>
    public bool TryShowAgain() => surface != null && SDL_UpdateWindowSurface(window);

    public override void Dispose()
    {
        base.Dispose();
        SDL_DestroySurface(between);
    }

    private SDL_Surface* Between()
    {
        if (between != null && between->w == surface->w && between->h == surface->h)
            return between;

        SDL_DestroySurface(between);
        between = SDL_CreateSurface(surface->w, surface->h, OurFormat);
        return between != null ? between : throw new WindowException($"there is no memory for the picture ({SDL_GetError()})");
    }

    /// <summary>Joins tiles that lie side by side, so that fewer rectangles go to the display.</summary>
    private int JoinTiles(Painter painter)
    {
        if (sent.Length < painter.TileCount)
            sent = new SDL_Rect[painter.TileCount];

        int count = 0;
        foreach (var tile in painter.Changed)
        {
            if (count > 0 && sent[count - 1].y == tile.Top && sent[count - 1].x + sent[count - 1].w == tile.Left)
                sent[count - 1].w += tile.Width;
            else
                sent[count++] = new SDL_Rect { x = tile.Left, y = tile.Top, w = tile.Width, h = tile.Height };
        }

        return count;
    }
}
