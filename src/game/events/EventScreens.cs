using Lexiglade.Shell;

namespace Lexiglade.Events;

/// <summary>The seasons and the weekend game.</summary>
public static class EventScreens
{
    public static Screens All => new()
    {
        Pages = [new(nameof(EventPage), EventPage.Layout)],
        Popups =
        [
            new(nameof(EventAlarmPopup), EventAlarmPopup.Layout),
            new(nameof(ZoomPopup), ZoomPopup.Layout),
        ],
        NotBuilt =
        [
            NotBuiltPopup.Named("NewWeekendFailPopup", result: null),
            NotBuiltPopup.Named("WeekendNoticePopup", result: null),
            NotBuiltPopup.Named("WeekendResultPopup", result: null),
            NotBuiltPopup.Named("WeekendHelpPopup", result: false),
            NotBuiltPopup.Named("WeekendIntroducePopup", result: false),
            NotBuiltPopup.Named("WeekendNameInputPopup", result: false),
            NotBuiltPopup.Named("WeekendPopup", result: false),
            NotBuiltPopup.Named("WeekendQuitPopup", result: false),
            NotBuiltPopup.Named("WeekendTutorialPopup", result: false),
        ],
    };
}
