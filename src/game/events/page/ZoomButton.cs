using Lexiglade.Puzzle;
using Tessel;

namespace Lexiglade.Events;

/// <summary>Makes the button of its object show the level's picture large, while the level is being played.</summary>
public sealed class ZoomButton : Component
{
    protected override void OnAttached() => Owner.GetOrAdd<Button>().Clicked += _ => Zoom();

    private static void Zoom()
    {
        if (RoreZururo.gameState != GAME_STATE.PLAY)
            return;

        TZLSound.Play("btn");
        TZLPopupManager.Show(nameof(ZoomPopup), TZLPageManager.CurrentPage);
    }
}
