/*
 * Stacks a nest from back to front, so that the egg lies between the nest's back and its rim. The
 * base class shows the number, the disc or the egg by state, and its default pulse calls for
 * attention.
 */
using Lexiglade.Look;

namespace Lexiglade.Events;

/// <summary>A nest beside the path, which gets an egg when its level is cleared.</summary>
public sealed class EasterObject() : SeasonObject("Easter_Animation")
{
    private const float NestSize = 124;

    private static readonly string[] Paints = ["", "_sky", "_coral", "_leaf", "_pine"];

    public static EasterObject Make(SceneObject meadow, int index)
    {
        var place = meadow.Child($"Level{index + 1}");
        place.Picture("Nest", "obj_nest_back", NestSize, NestSize);
        var next = NextLook(place, index + 1, 80).At(0, 8);
        // Five paints take turns, so the sixth egg looks like the first.
        var egg = place.Icon("Collected", $"egg{Paints[index % Paints.Length]}", 100).At(0, 10);
        place.Picture("Rim", "obj_nest_front", NestSize, NestSize);
        var number = place.Headline("Locked", $"{index + 1}", 30, edge: Color.Hex("#6A4024")).At(0, -8);
        return place.Add(new EasterObject { bgSprite = number.Owner.Add<CanvasGroup>(), openSprite = next, iconSprite = egg });
    }
}
