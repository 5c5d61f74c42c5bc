using SkiaSharp;

namespace CXCommon;

/// <summary>Takes the canvas on its object off the screen, and draws it into a texture when asked.</summary>
public sealed class RenderTextureCamera : Component
{
    public bool useFullScreen;
    public int width = 256, height = 256;

    /// <summary>Has no effect, because whoever draws the texture makes the smaller copies.</summary>
    public bool useMipMap;

    private Canvas Camera => Owner.GetOrAdd<Canvas>();

    public SKBitmap BuildTexture2D() => BuildTexture2D(CXTool.CreateDummyTexture(width, height, Color.Clear));

    /// <summary>The view keeps its shape and fills the height. It is put into the texture's lower left corner.</summary>
    public SKBitmap BuildTexture2D(SKBitmap texture2d)
    {
        Camera.Enabled = true;
        using var view = Snapshot.Of(Owner, height * View.WorldPerScreen / Owner.WorldRect.Height);
        Camera.Enabled = false;

        using var canvas = new SKCanvas(texture2d);
        canvas.Translate(0, texture2d.Height - height);
        canvas.ClipRect(SKRect.Create(width, height));
        canvas.Clear();
        canvas.DrawImage(view, (width - view.Width) / 2, 0, SKSamplingOptions.Default);
        return texture2d;
    }

    /// <summary>Does nothing, because each texture is drawn on a clear ground, and none is kept.</summary>
    public void Clear() { }

    protected override void OnCreated()
    {
        if (useFullScreen)
            (width, height) = ((int)View.ScreenSize.X, (int)View.ScreenSize.Y);

        Camera.Enabled = false;
    }
}
