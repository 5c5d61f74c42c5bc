namespace Lexiglade.Content.Scenes;

/// <summary>Colours as SVG writes them: #RRGGBB.</summary>
internal static class Hex
{
    /// <summary>Returns a colour between a (t = 0) and b (t = 1).</summary>
    public static string Mix(string a, string b, float t)
    {
        int from = Convert.ToInt32(a[1..], 16), to = Convert.ToInt32(b[1..], 16), mixed = 0;
        foreach (int shift in new[] { 16, 8, 0 })
        {
            int u = from >> shift & 255, v = to >> shift & 255;
            mixed |= (int)MathF.Round(u + (v - u) * t) << shift;
        }
        return "#" + mixed.ToString("X6");
    }
}
