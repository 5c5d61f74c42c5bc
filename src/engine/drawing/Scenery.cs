using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>A background: an opaque sprite whose middle lies over its object's rectangle, and which fills the whole window.</summary>
/// <remarks>
/// A wide window also shows the parts beside the stage, and then mirrored copies. In a tall window the picture grows until it covers
/// everything.
/// </remarks>
public sealed class Scenery : Graphic
{
    /// <summary>The most copies on one side.</summary>
    private const int MostCopies = 8;

    /// <summary>In a window of up to this width, measured in stages, only the middle part is drawn.</summary>
    private const float Narrow = 1.02f;

    private readonly List<(PictureHolder Holder, Mark Mark)> copies = [];
    private Art? middle, whole;

    public Scenery() => BeyondStage = true;

    /// <summary>The sprite's name.</summary>
    public string? Sprite
    {
        get;
        set => (field, middle, whole) = (value, SceneArts.Of(value), SceneArts.Whole(value));
    }

    /// <summary>Draws a scene ahead. If it is shown before this has ended, the player sees its draft first.</summary>
    public static Task Prepare(string sprite) => new Scenery { Sprite = sprite }.Prepare();

    /// <summary>Draws ahead what this background shows in the present window.</summary>
    public Task Prepare() => Cover(View.WindowSize / View.ScreenSize) is ({ } art, var growth) ? art.Prepare(growth) : Task.CompletedTask;

    internal override void Show(Easel easel, in Matrix3x2 toPixels, in Rect rect)
    {
        var size = new Vector2(middle?.Reach.Width ?? 0, middle?.Reach.Height ?? 0);
        var artToPixels = new Matrix3x2(rect.Width / size.X, 0, 0, -rect.Height / size.Y, rect.Center.X, rect.Center.Y) * toPixels;
        if (middle == null || !Matrix3x2.Invert(artToPixels, out var pixelsToArt))
            return;

        var seen = new Rect(0, 0, easel.Window.Width, easel.Window.Height).Transformed(pixelsToArt);
        var stages = BeyondStage ? 2 * Vector2.Max(-seen.Min, seen.Max) / size : Vector2.One;
        if (Cover(stages) is not ({ } art, var growth))
            return;

        artToPixels = Matrix3x2.CreateScale(growth) * artToPixels;
        int across = (int)Math.Min(MathF.Round((stages.X * size.X / growth - .5f) / 2 / art.Reach.Width), MostCopies);

        // From the outside in: copies overlap by a pixel, and the middle one must lie on top.
        while (copies.Count <= 2 * across)
            copies.Add((new PictureHolder(), new Mark()));

        for (int column = 2 * across; column >= 0; column--)
        {
            int x = Outwards(column);
            var mirror = new Matrix3x2(x % 2 == 0 ? 1 : -1, 0, 0, 1, x * art.Reach.Width, 0);
            copies[column].Holder.Show(easel, copies[column].Mark, art, mirror * artToPixels, Color * Shade);
        }
    }

    /// <summary>Returns the art and how much it must grow. The size of the window is measured in stages.</summary>
    private (Art? Art, float Growth) Cover(Vector2 stages) =>
        stages.X > Narrow ? (whole, Math.Max(1, stages.Y)) : (middle, Math.Max(1, Math.Max(stages.X, stages.Y)));

    /// <summary>0, 1, -1, 2, -2, ...</summary>
    private static int Outwards(int step) => step % 2 == 1 ? (step + 1) / 2 : -step / 2;
}
