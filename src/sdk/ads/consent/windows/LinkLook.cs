/*
 * Checks the text late in each frame and, when it has changed, colours its links and draws new
 * underlines below them.
 */
using System.Text.RegularExpressions;
using Lexiglade.Look;

namespace Q7RModule.CXConsent;

/// <summary>Colours and underlines the links of a text, in whatever language it comes.</summary>
internal sealed partial class LinkLook(Text text) : Component
{
    private const float LineBelowMiddle = 14, LineWidth = 2;

    private string? dressed;

    protected override void OnLateUpdate()
    {
        // The dressed text is written back and remembered, so the next frame does not add the
        // colour tags again.
        if (text.Value == dressed)
            return;

        var ink = Tone.Sky.Shade;
        // The colour goes around the link tag, so that Link still matches in the dressed text.
        dressed = text.Value = Link().Replace(text.Value, $"<color={ink}>$0</color>");
        Owner.DestroyChildren();
        foreach (Match link in Link().Matches(dressed))
        {
            int start = Tag().Replace(dressed[..link.Index], "").Length;
            foreach (var room in text.RectsOfCharacters(start, start + link.Groups[1].Length))
            {
                var line = Owner.Flat("Underline", room.Size.X, LineWidth, corner: 1, ink).Owner;
                line.LocalPosition = new Vector3(room.Center.X, room.Center.Y - LineBelowMiddle, 0);
            }
        }
    }

    [GeneratedRegex("<link=[^>]*>([^<]*)</link>")]
    private static partial Regex Link();

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tag();
}
