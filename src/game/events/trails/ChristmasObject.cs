/*
 * Builds an ornament as a hook with the ball as its child, so that turning the hook swings the
 * ball. The base class switches between the locked, current and collected looks and repeats the
 * swing from Beckon.
 */
using Lexiglade.Look;

namespace Lexiglade.Events;

/// <summary>An ornament on the tree, grey until it is won. Its origin is the point that it hangs from and swings about.</summary>
public sealed class ChristmasObject() : SeasonObject("ChristmasObj_Shake")
{
    public const float HangsBy = 67;

    private const float Size = 88;

    /// <summary>
    /// Colours repeat after five levels, so index 5 is plain again, like index 0.
    /// </summary>
    private static readonly string[] Colors = ["", "_gold", "_sky", "_violet", "_leaf"];

    /// <summary>
    /// Each swing is smaller than the last, and the final one returns to 0, so every loop starts
    /// upright after 1.2 seconds of motion.
    /// </summary>
    private static readonly (float Degrees, double Seconds)[] Swings = [(5, .1), (-4, .2), (3, .2), (-2, .2), (1, .2), (-.5f, .2), (0, .1)];

    public static ChristmasObject Make(SceneObject tree, int index)
    {
        var hook = tree.Child($"Level{index + 1}");
        var place = hook.Child("Ball").At(0, -HangsBy);
        return hook.Add(new ChristmasObject
        {
            Light = place.Glow(62, Palette.Sunlight, .55f).Owner,
            bgSprite = place.Figure("Locked", Size, Size, size => Arts.Dull(size, "icon_ornament_pine")).Owner.Add<CanvasGroup>(),
            openSprite = NextLook(place, index + 1, 76),
            iconSprite = place.Icon("Collected", $"ornament{Colors[index % Colors.Length]}", Size),
        });
    }

    protected override Sequence Beckon() =>
        Swings.Aggregate(new Sequence(Owner), (shake, swing) => shake.Append(Owner.TweenRotation(swing.Degrees, swing.Seconds)));
}
