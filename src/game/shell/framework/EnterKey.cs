using Lexiglade.Look;
using Q7RModule.Core;
using Q7RModule.Quokka;

namespace Tessel;

/// <summary>Clicks the button of the top popup, or else of the page, that is marked with <see cref="Kit.PressedByEnter"/>.</summary>
public sealed class EnterKey : Component
{
    protected override int UpdateOrder => BackKey.Turn;

    /// <summary>Null while a popup opens or closes, so that a double press cannot answer a popup that the player has not seen.</summary>
    private static Component? TopScreen
    {
        get
        {
            if (ScreenLock.IsAnyLock || TZLPageManager.IsPlayingTransition || PopupManager.IsChanging)
                return null;

            if (PopupManager.CurrentPopup is { } popup)
                return popup as Component;

            return TZLPopupManager.CurrentPopup is { } top
                ? top.IsPlayingAnimation || top.IsClosing ? null : top
                : TZLPageManager.CurrentPage;
        }
    }

    protected override void OnUpdate()
    {
        if (Input.KeyPressed(Key.Enter) && TopScreen is { } screen)
            Button.ClickByEnter(screen.Owner);
    }
}
