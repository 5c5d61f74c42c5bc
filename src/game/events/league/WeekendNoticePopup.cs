/*
 * Shows a crown and a short text, with an OK button that closes the popup through OnClose. Layout
 * builds the parts once, and OnWillEnter writes the text.
 */
using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Events;

/// <summary>Tells the player that the rush has replaced the league. Opened with a text, shows this text instead.</summary>
public sealed class WeekendNoticePopup : TZLPopupHandler
{
    private const string LeagueIsOver = "The weekend league is over.\nThe same game goes on\nin the {Rush}. See you there!";

    private Text notice = null!;

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<WeekendNoticePopup>();
        var panel = popup.Dialog(388, 920, "Notice").Owner;
        panel.Well("Well", 148, 148, Kit.Round).Put(360, 544).Owner.Icon("Icon", "crown", 104).At(0, 2);
        popup.notice = panel.Lines("Text", LeagueIsOver, 28).Put(360, 697);
        panel.TextButton("Ok", "OK", Tone.Leaf, height: 92).Put(360, 840).OnClick(popup.OnClose).PressedByEnter();
    }

    /// <summary>
    /// Written at each entry, so that no text of an earlier showing remains. A missing parameter,
    /// or one that is not a string, gives the default text; an empty string counts as a text.
    /// </summary>
    public override void OnWillEnter(object? param) => notice.Value = Lettering.Accented(param as string ?? LeagueIsOver);
}
