namespace Q7RPlatform.Covey.UI;

/// <summary>The popups that <see cref="PopupUtility"/> can show, by their names.</summary>
internal static class TeamPopups
{
    public static Template[] All =>
    [
        new(nameof(CommonTwoButtonPopup), CommonTwoButtonPopup.Layout),
        new(nameof(InputNamePopup), InputNamePopup.Layout),
        new(nameof(SelectBadgePopup), SelectBadgePopup.Layout),
        new(nameof(TeamEditPopup), TeamEditPopup.Layout),
        new(nameof(TeamInfoPopup), TeamInfoPopup.Layout),
    ];
}
