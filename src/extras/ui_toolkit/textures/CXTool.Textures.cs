using SkiaSharp;

namespace CXCommon;

/// <summary>Older helpers. This file has those for textures, and other folders have those for outlines and random numbers.</summary>
public static partial class CXTool
{
    public static SKBitmap CreateDummyTexture(int width, int height, Color color)
    {
        var texture = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        texture.Erase(color);
        return texture;
    }

    public static Vector2 GetScreenPixelSize() => View.ScreenSize;

    /// <summary>Fills a grid in reading order, each tile scaled by its nearest pixels. The rest becomes clear.</summary>
    /// <exception cref="IndexOutOfRangeException">There are more tiles than cells; nothing is written then.</exception>
    public static void MergeTexture2D(this SKBitmap _this, IEnumerable<SKBitmap> textures, int xCount, int yCount)
    {
        Debugger.Assert(_this != null);
        Debugger.Assert(textures != null);
        if (_this == null || textures == null)
            return;

        var (cellWidth, cellHeight) = xCount > 0 && yCount > 0 ? (_this.Width / xCount, _this.Height / yCount) : (0, 0);
        var merged = new SKColor[_this.Width * _this.Height];
        foreach (var (index, tile) in textures.Index())
        {
            var pixels = tile.Pixels;
            for (int i = 0; i < cellWidth * cellHeight; i++)
            {
                var ((row, column), (y, x)) = (Math.DivRem(index, xCount), Math.DivRem(i, cellWidth));
                merged[FromBottom(_this, column * cellWidth + x, (yCount - 1 - row) * cellHeight + y)] =
                    pixels[FromBottom(tile, x * tile.Width / cellWidth, y * tile.Height / cellHeight)];
            }
        }

        _this.Pixels = merged;
    }

    public static void ConvertToNonTransparent(this SKBitmap _this)
    {
        Debugger.Assert(_this != null);
        _this?.Pixels = Array.ConvertAll(_this.Pixels, pixel => pixel.WithAlpha(byte.MaxValue));
    }

    /// <summary>From 0xAARRGGBB.</summary>
    public static SKColor UIntToColor(uint color) => new(color);

    public static uint ColorToUInt(SKColor color) => (uint)color;

    /// <summary>A texture's rows count from its foot, a bitmap's from its top.</summary>
    private static int FromBottom(SKBitmap picture, int x, int y) => (picture.Height - 1 - y) * picture.Width + x;
}
