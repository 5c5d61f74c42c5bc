using Lexiglade.Store;
using Tessel;

namespace Lexiglade.Tests.Store;

/// <summary>What the tests of the shop's screens share.</summary>
internal static class Shopping
{
    public const string Saturday = "2026-03-14T10:00", Sunday = "2026-03-15T10:00", Tuesday = "2026-03-10T10:00";

    public static SceneObject TopPopup => TZLPopupManager.CurrentPopup!.Owner;

    /// <summary>Returns a game on the home page with 100 coins, once nothing more opens by itself.</summary>
    public static Game AtHome(string at = Tuesday, Action? before = null)
    {
        var game = Game.StartReturning(coins: 100, at: at, before: before);
        game.Until(() => !Home.Page.isFirstEnter);
        return game;
    }

    public static void OpenWordMasterWindow(double hoursAgo)
    {
        Preferences.Set(Sale.WordMasterOpenKey, 1);
        Preferences.SetDate(Sale.WordMasterStartKey, Run.Clock.Now.AddHours(-hoursAgo));
    }

    /// <summary>The buttons of a list, from the top.</summary>
    public static string RowsOf(SceneObject screen) => string.Join(' ', screen.GetBelow<ScrollView>()!.Content.GetAllBelow<Button>()
        .OrderByDescending(button => button.Owner.Position.Y).Select(button => button.Name));

    extension(Game game)
    {
        /// <summary>Opens a popup. The task ends with the popup's result.</summary>
        public Task<object?> Open(string popup, object? param = null)
        {
            var closed = new TaskCompletionSource<object?>();
            TZLPopupManager.Show(popup, TZLPageManager.CurrentPage, param, closed.SetResult);
            game.Wait(.4);
            return closed.Task;
        }

        /// <summary>Presses "Buy" or "Cancel" on the store's sheet, and waits until the game has heard of it.</summary>
        public void AnswerStore(string button)
        {
            game.Play("until StoreSheet", "wait .5", $"tap StoreSheet/{button}");
            game.Until(() => !TillMaster.IsPurchasing);
            game.Step(2);
        }
    }
}
