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
            new(WeekendFailPopup.Registered, WeekendFailPopup.Layout),
            new(nameof(WeekendHelpPopup), WeekendHelpPopup.Layout),
            new(nameof(WeekendQuitPopup), WeekendQuitPopup.Layout),
            new(nameof(WeekendTutorialPopup), WeekendTutorialPopup.Layout),
            new(nameof(ZoomPopup), ZoomPopup.Layout),
        ],
        NotBuilt =
        [
            NotBuiltPopup.Named("WeekendNoticePopup", result: null),
            NotBuiltPopup.Named("WeekendResultPopup", result: null),
            NotBuiltPopup.Named("WeekendIntroducePopup", result: false),
            NotBuiltPopup.Named("WeekendNameInputPopup", result: false),
            NotBuiltPopup.Named("WeekendPopup", result: false),
        ],
    };
}
