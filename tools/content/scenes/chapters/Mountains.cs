/*
 * Builds each peak from fixed fractions of its height and half width, painting body, shaded right
 * side and snow cap in that order, or only a fading body when the sign is negative.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>Folded mountains with snow on top.</summary>
internal static class Mountains
{
    /// <summary>Folded mountains with snow; sign -1 lays their reflection on the water.</summary>
    public static void Snowy(Paper p, float foot, int sign, params (float x, float height, float half)[] peaks)
    {
        // Later pieces cover earlier ones, so the tallest peak goes first and lower ones stand
        // before it.
        foreach (var (x, height, half) in peaks.OrderByDescending(k => k.height))
        {
            float Y(float up) => foot - sign * up;
            var body = new Pen().Poly((x - half, foot), (x - half * .42f, Y(height * .5f)), (x - half * .3f, Y(height * .62f)),
                (x, Y(height)), (x + half * .24f, Y(height * .7f)), (x + half * .5f, Y(height * .46f)), (x + half, foot));
            if (sign < 0)
            {
                // Both ends share one colour, so only the opacity falls, from .45 at the foot to
                // nothing 230 below it, whatever the peak's height.
                p.Fill(body, p.Fade(p.Tone(.3f), p.Tone(.3f), foot, foot + 230, .45f, 0));
                continue;
            }
            p.Lay(body, Hex.Mix(p.Tone(.24f), p.Ink.SkyTop, .3f), p.Ink.SkyLow, foot - height, foot);
            p.Shade(new Pen().Poly((x, Y(height)), (x + half * .24f, Y(height * .7f)), (x + half * .5f, Y(height * .46f)),
                (x + half, foot), (x + half * .1f, foot), (x - half * .06f, Y(height * .5f)), (x + half * .04f, Y(height * .7f))), .08f);
            p.Fill(new Pen().Poly((x, Y(height)), (x + half * .24f, Y(height * .7f)), (x + half * .1f, Y(height * .74f)),
                (x + half * .02f, Y(height * .62f)), (x - half * .1f, Y(height * .74f)), (x - half * .2f, Y(height * .66f)),
                (x - half * .25f, Y(height * .68f))), p.Ink.Light, .9f);
        }
    }
}
