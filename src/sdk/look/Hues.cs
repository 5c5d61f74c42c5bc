using static System.MathF;

namespace Lexiglade.Look;

/// <summary>Turns the vivid colours of the chapters into paper that suits their scenes.</summary>
/// <remarks>Calculated in Oklab, where equal lightness looks equally light in every hue.</remarks>
public static class Hues
{
    private const float Lightness = .62f, MostChroma = .14f, MostTurn = 50;

    /// <summary>Yellow paper is lighter by this much, because dark yellow looks brown.</summary>
    private const float YellowHue = 85, YellowLift = .12f;

    /// <summary>The hue, in degrees, that the plates of each chapter scene lean toward.</summary>
    private static readonly IReadOnlyList<float> OfScenes =
        [205, 185, 240, 30, 245, 150, 155, 65, 25, 148, 255, 160, 200, 10, 250, 215, 140, 55, 15, 180];

    /// <summary>The colour as paper in the scene of this chapter.</summary>
    public static Color InChapter(this Color color, int chapter)
    {
        var (hue, chroma) = HueAndChroma(color);
        float turn = IEEERemainder(OfScenes[chapter % OfScenes.Count] - hue, 360);
        return Paper(hue + Math.Clamp(turn, -MostTurn, MostTurn), Min(chroma, MostChroma));
    }

    private static (float Hue, float Chroma) HueAndChroma(Color color)
    {
        var rgb = new Vector3(Linear(color.R), Linear(color.G), Linear(color.B));
        float l = Cbrt(Vector3.Dot(rgb, new(.41222f, .53633f, .05145f)));
        float m = Cbrt(Vector3.Dot(rgb, new(.21190f, .68070f, .10740f)));
        float s = Cbrt(Vector3.Dot(rgb, new(.08830f, .28172f, .62998f)));
        float a = 1.97800f * l - 2.42859f * m + .45059f * s, b = .02590f * l + .78277f * m - .80868f * s;
        return (float.RadiansToDegrees(Atan2(b, a)), float.Hypot(a, b));
    }

    private static Color Paper(float hue, float chroma)
    {
        var (b, a) = (chroma * float.SinPi(hue / 180), chroma * float.CosPi(hue / 180));
        float light = Lightness + YellowLift * Pow(Max(0, float.CosPi((hue - YellowHue) / 180)), 3);
        var lms = new Vector3(light) + a * new Vector3(.39634f, -.10556f, -.08948f) + b * new Vector3(.21580f, -.06385f, -1.29149f);
        lms *= lms * lms;
        return new Color(Part(4.07674f, -3.30771f, .23097f), Part(-1.26844f, 2.60976f, -.34132f), Part(-.00420f, -.70342f, 1.70761f));

        float Part(float l, float m, float s) => Encoded(Math.Clamp(Vector3.Dot(lms, new(l, m, s)), 0, 1));
    }

    private static float Linear(float part) => part <= .04045f ? part / 12.92f : Pow((part + .055f) / 1.055f, 2.4f);
    private static float Encoded(float light) => light <= .0031308f ? light * 12.92f : 1.055f * Pow(light, 1 / 2.4f) - .055f;
}
