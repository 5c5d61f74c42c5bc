using Lexiglade.Shell;
using Q7RModule.Core;

namespace Tessel;

/// <summary>
/// Hands Escape to what lies on top, and uses it up. A page that asks <see cref="Input.BackPressed"/> in its update
/// therefore only hears of it while it is bare: no popup, no lock, no change of page.
/// </summary>
public sealed class BackKey : Component
{
    /// <summary>Whatever lies above the game's popups, as the SDK's do, asks for the key at a smaller update order than this.</summary>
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
