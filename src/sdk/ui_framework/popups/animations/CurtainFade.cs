using Lexiglade.Look;

namespace Q7RModule.Quokka;

/// <summary>How the animations bring in the veil behind a popup.</summary>
internal static class CurtainFade
{
    /// <summary>The darkness that stands for the veil as the kit makes it; less gives a thinner one.</summary>
    public const float UsualAlpha = .75f;

    public static void FadeIn(this Veil curtain, float alpha, float seconds)
    {
        Tweens.Kill(curtain);
        curtain.Strength = 0;
        curtain.FadeTo(Math.Min(1, alpha / UsualAlpha), seconds);
    }
}
