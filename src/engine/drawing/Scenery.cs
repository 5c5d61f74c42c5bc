using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>A background: an opaque sprite over its object's rectangle, which goes on, mirrored, to the window's edges.</summary>
public sealed class Scenery : Graphic
{
    /// <summary>How many copies lie to one side at most.</summary>
    private const int MostCopies = 8;

    private readonly List<(PictureHolder Holder, Mark Mark)> copies = [];
    private Art? middle, side, melted, soft;

    public Scenery() => BeyondStage = true;

    /// <summary>The sprite's name.</summary>
    public string? Sprite
    {
        get;
        set
        {
            (field, middle, melted) = (value, SceneArts.Of(value), null);
            soft = SoftSides && middle != null ? SceneArts.Softened(middle) : null;
        }
    }

    /// <summary>Without a side sprite, the copies left and right are out of focus, so that no landmark is seen three times.</summary>
    public bool SoftSides { get; init; }

    /// <summary>Takes the sprite's place left and right of the stage, so that a sun is not seen three times.</summary>
    public string? SideSprite
    {
        get;
        set => (field, side, melted) = (value, SceneArts.Of(value), null);
    }

    private static bool HasRoomForSides => View.WindowSize.X > View.ScreenSize.X + 1;

    /// <summary>The sprite for a place between side sprites: without this, the glow of its sun would end in a hard line.</summary>
    private Art? Melted => melted ??= middle == null || side == null ? null : SceneArts.Melted(middle, side);

    /// <summary>Draws a scene ahead. One that is shown before this has ended begins as its draft.</summary>
    public static Task Prepare(string sprite, bool softSides = false) =>
        new Scenery { SoftSides = softSides, Sprite = sprite }.Prepare();

    /// <summary>Ends when all that this one shows in the present window is drawn.</summary>
    public Task Prepare() => (side ?? soft) is { } beside && HasRoomForSides
        ? Task.WhenAll((Melted ?? middle)?.Prepare() ?? Task.CompletedTask, beside.Prepare())
        : middle?.Prepare() ?? Task.CompletedTask;

    internal override void Show(Easel easel, in Matrix3x2 toPixels, in Rect rect)
    {
        var size = new Vector2(middle?.Reach.Width ?? 0, middle?.Reach.Height ?? 0);
        var artToPixels = new Matrix3x2(rect.Width / size.X, 0, 0, -rect.Height / size.Y, rect.Center.X, rect.Center.Y) * toPixels;
        if (middle == null || !Matrix3x2.Invert(artToPixels, out var pixelsToArt))
            return;

        var seen = new Rect(0, 0, easel.Window.Width, easel.Window.Height).Grown(-.5f).Transformed(pixelsToArt);
        var reach = Vector2.Round(Vector2.Max(-seen.Min, seen.Max) / size);
        int across = BeyondStage ? (int)Math.Min(reach.X, MostCopies) : 0, down = BeyondStage ? (int)Math.Min(reach.Y, MostCopies) : 0;

        // From the outside in: copies overlap by a pixel, and the middle one must lie on top.
        int index = (2 * across + 1) * (2 * down + 1);
        while (copies.Count < index)
            copies.Add((new PictureHolder(), new Mark()));

        for (int row = 2 * down; row >= 0; row--)
        {
            for (int column = 2 * across; column >= 0; column--)
            {
                var (x, y) = (Outwards(column), Outwards(row));
                var mirror = new Matrix3x2(x % 2 == 0 ? 1 : -1, 0, 0, y % 2 == 0 ? 1 : -1, x * size.X, y * size.Y);
                var (holder, mark) = copies[--index];
                var inWideWindow = x == 0 ? Melted : side ?? soft;
                holder.Show(easel, mark, across > 0 ? inWideWindow ?? middle : middle, mirror * artToPixels, Color * Shade);
            }
        }
    }

    /// <summary>0, 1, -1, 2, -2, ...</summary>
    private static int Outwards(int step) => step % 2 == 1 ? (step + 1) / 2 : -step / 2;
}
