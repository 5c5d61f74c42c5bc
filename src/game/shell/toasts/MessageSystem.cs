/*
 * Public calls end in Show, which reuses the one slip that OnAttached built, so a new message
 * replaces the current one. A single named sequence moves, scales and fades the slip, then
 * deactivates it. The slip's active flag and text are the only record of what is showing.
 */
using System.Globalization;
using Lexiglade.Look;
using Q7RPlatform.Core;

namespace Lexiglade.Shell;

/// <summary>Shows one short message at a time, on a slip that rises over everything and fades away.</summary>
public sealed partial class MessageSystem : SingletonSceneComponent<MessageSystem>
{
    private const string IdCopied = "ID copied!";
    private const double FadesOutAt = 1.3;

    private static readonly string[] CONTENT_ARRAY = ["Invalid name.\nPlease type another one."];

    private Toast slip = null!;
    private CanvasGroup fading = null!;

    /// <summary>Whether the message about a copied ID is still shown.</summary>
    private bool onCopiedMsgShow => slip.Owner.Active && slip.Value == IdCopied;

    /// <summary>
    /// Only index 0 exists, and its text has no placeholder, so subMessage does not appear.
    /// </summary>
    public void ShowMessage(int index, string? subMessage) =>
        ShowMessage(string.Format(CultureInfo.InvariantCulture, CONTENT_ARRAY[index], subMessage));

    public void ShowMessage(string message) => Show(message, fromY: 0, rises: 1.3, grows: .5, fades: .5);

    public void ShowIdCopiedMessage(string message)
    {
        if (!onCopiedMsgShow)
            Show(message, fromY: -500, rises: 1.2, grows: 1.2, fades: 2);
    }

    private void Show(string message, float fromY, double rises, double grows, double fades)
    {
        // Stop the old run first, or its end would hide the slip under the new message.
        Tweens.Kill("message");
        var thing = slip.Owner.At(0, fromY).Scaled(.5f);
        (thing.Active, slip.Value, fading.Opacity) = (true, message, 0);
        // The slip goes after 1.3 seconds plus the fade: 1.8 for ordinary messages, 3.3 for a
        // copied ID.
        new Sequence(thing)
            .Insert(0, thing.TweenY(fromY + 100, rises))
            .Insert(0, thing.TweenScale(1, grows))
            .Insert(0, fading.TweenOpacity(1, fades))
            .Insert(FadesOutAt, fading.TweenOpacity(0, fades))
            .Id("message")
            .OnComplete(() => thing.Active = false);
    }
}
