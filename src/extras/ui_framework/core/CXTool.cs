using SkiaSharp;
using Textures = CXCommon.CXTool;

namespace Q7RModule.Core;

/// <summary>The methods of <see cref="Textures"/> for textures and packed colours, under the name that the module core uses.</summary>
public static class CXTool
{
    public static SKBitmap CreateDummyTexture(int width, int height, Color color) => Textures.CreateDummyTexture(width, height, color);
    public static Vector2 GetScreenPixelSize() => Textures.GetScreenPixelSize();
    public static void ConvertToNonTransparent(SKBitmap _this) => Textures.ConvertToNonTransparent(_this);
    public static SKColor UIntToColor(uint color) => Textures.UIntToColor(color);
    public static uint ColorToUInt(SKColor color) => Textures.ColorToUInt(color);

    public static void MergeTexture2D(SKBitmap _this, IEnumerable<SKBitmap> textures, int xCount, int yCount) =>
        Textures.MergeTexture2D(_this, textures, xCount, yCount);
}
