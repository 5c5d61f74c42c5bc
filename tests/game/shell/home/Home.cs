using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Tests;

/// <summary>What the tests of the home page share.</summary>
internal static class Home
{
    public const string Saturday = "2026-03-14T23:00";

    public static MainPage Page => TZLPageManager.Find<MainPage>()!;
    public static string Tab => Page.Owner.Get<PageSwipeManager>()!.currentPage;

    public static SceneObject Part(string name) => Page.Owner.FindBelow(name)!;

    extension(Game game)
    {
        /// <summary>Enters the page anew, as the way back from a level does.</summary>
        public void Reenter(string? param = null)
        {
            TZLPageManager.Transition = null;
            TZLPageManager.Change("MainPage", param);
        }

        public void TurnTo(string button) => game.Play($"tap Tabs/{button}", "wait 0.3");

        /// <summary>The popups that open within so many seconds, in order.</summary>
        public List<string> PopupsWithin(double seconds)
        {
            List<string> seen = [];
            TZLPopupHandler? last = null;
            for (int frame = 0; frame < seconds * 60; frame++, game.Step())
            {
                if (TZLPopupManager.CurrentPopup is { } popup && popup != last)
                    seen.Add(popup.Name);

                last = TZLPopupManager.CurrentPopup;
            }

            return seen;
        }

        /// <summary>The popups that open within this many seconds if the player closes each at once.</summary>
        public List<string> PopupsDismissedWithin(double seconds)
        {
            List<string> seen = [];
            for (int frame = 0; frame < seconds * 60; frame++, game.Step())
            {
                if (TZLPopupManager.CurrentPopup is not { IsClosing: false } popup)
                    continue;

                seen.Add(popup.Name);
                popup.Hide();
            }

            return seen;
        }

        /// <summary>Closes a popup with a result as soon as it opens.</summary>
        public void Answer(string popup, object? result)
        {
            game.Until(() => TZLPopupManager.CurrentPopup?.Name == popup);
            TZLPopupManager.CurrentPopup!.Hide(result);
        }
    }
}
