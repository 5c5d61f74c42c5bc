using Lexiglade.Look;

namespace Q7RModule.Quokka;

/// <summary>How the animations bring in the veil behind a popup.</summary>
internal static class CurtainFade
{
    /// <summary>The opacity at which the veil is as dark as usual. A lower one makes it lighter.</summary>
    public const float UsualAlpha = .75f;

    public static void FadeIn(this Veil curtain, float alpha, float seconds)
    {
        Tweens.Kill(curtain);
        curtain.Strength = 0;
        curtain.FadeTo(Math.Min(1, alpha / UsualAlpha), seconds);
    }
}
