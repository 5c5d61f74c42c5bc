using Lexiglade.Shell;
using SkiaSharp;

namespace Q7RModule.Quokka;

/// <summary>Changes the SDK's pages through black that closes on a shrinking circle, and opens from a growing one.</summary>
public sealed class SpotlightTransition(float duration = 1) : IPageTransition
{
    private const int TextureRadius = 300;

    /// <summary>The size of the open circle, as a share of the window's longer side.</summary>
    private const float OpenShare = 1.2f;

    private Circle? maskImage;

    public static Color MASKED => Color.White;
    public static Color TRANSPARENT => Color.Clear;

    /// <summary>Seconds for both halves together.</summary>
    public float Duration { get; set; } = duration;

    public Graphic MaskImage => maskImage.Exists() ? maskImage : maskImage = Build();

    private static Vector2 OpenSize => new(OpenShare * Math.Max(View.WindowSize.X, View.WindowSize.Y));

    /// <summary>Makes a texture with only opacity, and no colours.</summary>
    public static SKBitmap GetCircleTexture(int r)
    {
        var texture = new SKBitmap(2 * r, 2 * r, SKColorType.Alpha8, SKAlphaType.Premul);
        var pixels = texture.GetPixelSpan();
        for (int i = 0; i < pixels.Length; i++)
        {
            var (y, x) = Math.DivRem(i, texture.RowBytes);
            pixels[i] = ((SKColor)((r - x) * (r - x) + (r - y) * (r - y) < r * r ? MASKED : TRANSPARENT)).Alpha;
        }

        return texture;
    }

    public Task TransitionOut(IPageHandler page) => Resize(OpenSize, Vector2.Zero, Ease.OutQuad);
    public Task TransitionIn(IPageHandler page) => Resize(Vector2.Zero, OpenSize, Ease.InQuad);

    private async Task Resize(Vector2 from, Vector2 to, Ease ease)
    {
        var (circle, canvas) = (MaskImage.Owner, MaskImage.Owner.Parent!);
        canvas.Active = true;
        await circle.TweenSize(to, Duration / 2).From(from).Ease(ease);
        canvas.Active = false;
    }

    private static Circle Build()
    {
        var canvas = SceneObject.Create("[SpotlightTransition]").Add(new Canvas { Overlay = true, Order = Stacking.Overlay.Fade }).Owner;
        canvas.Active = false;
        var mask = canvas.Child("Mask").Add<SpriteMask>().Owner;
        mask.Child("MaskBg").Add<CutoutMaskUI>();
        return mask.Add<Circle>();
    }

    /// <summary>
    /// Drawn anew in every frame, because its size changes all the time. A stored picture could be larger than the window.
    /// </summary>
    private sealed class Circle : Live
    {
        private readonly SKImage texture;
        private Rect shown;

        public Circle()
        {
            using var pixels = GetCircleTexture(TextureRadius);
            texture = SKImage.FromBitmap(pixels);
        }

        protected override void OnLateUpdate()
        {
            if (shown != Owner.Rect)
                Invalidate();
        }

        protected override Rect Prepare() => shown = Owner.Rect;

        protected override void Draw(SKCanvas canvas) =>
            canvas.DrawImage(texture, Art.Box(shown.Size), new SKSamplingOptions(SKFilterMode.Linear));
    }
}
