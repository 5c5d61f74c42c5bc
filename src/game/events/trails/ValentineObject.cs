/*
 * Builds one hollow of the box under the given scene object, layering the level number, the look
 * of the next level and the chocolate, and hands them to the inherited fields.
 */
using Lexiglade.Look;

namespace Lexiglade.Events;

/// <summary>A place in the box of chocolates, which gets a chocolate when its level is cleared.</summary>
public sealed class ValentineObject() : SeasonObject("Valentine_Animation")
{
    private const float Size = 112;

    /// <summary>
    /// The papers repeat every five levels: index 6 gives 6 % 5 = 1, thus "chocolate_sky".
    /// </summary>
    private static readonly string[] Papers = ["", "_sky", "_gold", "_violet", "_leaf"];

    public static ValentineObject Make(SceneObject box, int index)
    {
        var place = box.Child($"Level{index + 1}");
        place.Flat("Hollow", Size, Size, Kit.Round, Color.Hex("#EDBFC0"), Color.Hex("#F6D6D2"));
        return place.Add(new ValentineObject
        {
            bgSprite = place.Text("Locked", $"{index + 1}", 34, Color.Hex("#B8747E")).Owner.Add<CanvasGroup>(),
            openSprite = NextLook(place, index + 1, Size),
            iconSprite = place.Icon("Collected", $"chocolate{Papers[index % Papers.Length]}", 100).At(0, 2),
        });
    }
}
