using Lexiglade.Shell;
using Q7RModule.Core;

namespace Tessel;

/// <summary>
/// Passes Escape to the top popup, and uses up the key. So a page that checks <see cref="Input.BackPressed"/> in its update only
/// gets Escape while no popup is open, no lock is on and no page is changing.
/// </summary>
public sealed class BackKey : Component
{
    /// <summary>The update order of this class. The SDK's popups, which lie above the game's, check the key at a smaller order.</summary>
    public const int Turn = -100;

    protected override int UpdateOrder => Turn;

    private static bool IsBlocked => ScreenLock.IsAnyLock || TZLPageManager.IsPlayingTransition || !PopupUtility.IsNoPopup;

    protected override void OnUpdate()
    {
        if (!Input.BackPressed)
            return;

        if (IsBlocked)
            Input.UseBack();
        else if (TZLPopupManager.CurrentPopup is { } popup && Input.UseBack() && !popup.IsClosing)
            popup.OnEscape();
    }
}
