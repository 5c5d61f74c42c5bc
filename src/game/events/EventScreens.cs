/*
 * Registers the page and the popups of the events and the weekend game, pairing the name that
 * opens each one with the Layout method that builds it.
 */
using Lexiglade.Shell;

namespace Lexiglade.Events;

/// <summary>The screens of the seasonal events and the weekend game.</summary>
public static class EventScreens
{
    /// <summary>
    /// Builds a new list on each read. Most names come from nameof, so renaming a class renames its
    /// screen; WeekendFailPopup is registered under its own PopupName instead.
    /// </summary>
    public static Screens All => new()
    {
        Pages = [new(nameof(EventPage), EventPage.Layout)],
        Popups =
        [
            new(nameof(EventAlarmPopup), EventAlarmPopup.Layout),
            new(WeekendFailPopup.PopupName, WeekendFailPopup.Layout),
            new(nameof(WeekendHelpPopup), WeekendHelpPopup.Layout),
            new(nameof(WeekendIntroducePopup), WeekendIntroducePopup.Layout),
            new(nameof(WeekendNameInputPopup), WeekendNameInputPopup.Layout),
            new(nameof(WeekendNoticePopup), WeekendNoticePopup.Layout),
            new(nameof(WeekendPopup), WeekendPopup.Layout),
            new(nameof(WeekendQuitPopup), WeekendQuitPopup.Layout),
            new(nameof(WeekendResultPopup), WeekendResultPopup.Layout),
            new(nameof(WeekendTutorialPopup), WeekendTutorialPopup.Layout),
            new(nameof(ZoomPopup), ZoomPopup.Layout),
        ],
    };
}
