namespace Lexiglade.Content.Scenes;

/// <summary>The sheet of a background: the stage from x 0 to 720, and a wing on each side that only a wide window shows.</summary>
internal static class Panorama
{
    public const int Wing = 920;

    /// <summary>Where land and sky end, a little outside the sheet.</summary>
    public const float Left = -Wing - 20, Right = 720 + Wing + 20;

    public static string ViewBox => $"{-Wing} 0 {720 + 2 * Wing} 1280";

    /// <summary>The wings, each from its left end to its right. They leave a little room beside the stage.</summary>
    public static (float From, float To)[] Wings => [(Left, -30), (750, Right)];

    /// <summary>Returns the outline of a band across the whole sheet, between two heights.</summary>
    public static string Band(float top, float bottom = 1280) => $"M{Left} {top:0}H{Right}V{bottom:0}H{Left}z";

    /// <summary>How far a point lies beside the stage: 0 on it, 1 at the sheet's edge.</summary>
    public static float Outward(float x) => Math.Max(0, MathF.Abs(x - 360) - 360) / Wing;

    /// <summary>A slow wave from -1 to 1 that never repeats on the sheet, for what would be too even over such a width.</summary>
    public static float Swell(float x, float turn) => .65f * MathF.Sin(x / 131 + turn) + .35f * MathF.Sin(x / 73 + turn * 2.3f);

    /// <summary>Continues a line of land from the stage to the sheet's edges, with its own heights in reverse order, stretched.</summary>
    public static (float x, float y)[] Continued((float x, float y)[] line)
    {
        const float Leftwards = 1.25f, Rightwards = 1.5f;
        var (first, last) = (line[0].x, line[^1].x);
        var left = line[1..].Reverse().Select(p => (first - (p.x - first) * Leftwards, p.y));
        var right = line[..^1].Reverse().Select(p => (last + (last - p.x) * Rightwards, p.y));
        return [.. first is < 0 and > Left ? left : [], .. line, .. last is > 720 and < Right ? right : []];
    }
}
