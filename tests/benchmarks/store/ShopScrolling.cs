/*
 * Compares frames of the moving shop with frames of a plain list, for two window sizes. Each size
 * starts two hosts in this process, one with the plain page and one with the game, brought to the
 * home page and then to the shop. Compare takes both by turns at a given place in the list and
 * records the ratio. The tab is measured before the popup is opened over it.
 */
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Lexiglade.Store;
using Tessel;

namespace Lexiglade.Benchmarks;

/// <summary>The real game's shop, tab and popup, while its list moves: against a plain list that scrolls under a fade.</summary>
internal static class ShopScrolling
{
    public static void Measure(Table table)
    {
        foreach (var window in new[] { (720, 1280), (1440, 2560) })
            Measure(table, window);
    }

    private static void Measure(Table table, (int Width, int Height) window)
    {
        using var plainHost = new HeadlessHost { WindowPixels = window }.Start();
        var plainPage = HeavyFrames.Page();
        var movePlain = HeavyFrames.ScrollUnderFade(plainPage, plainPage.Child("List", HeavyFrames.Rows));

        using var host = new HeadlessHost(new AgreedGame()) { WindowPixels = window, BeforeStart = StoreReturningPlayer }.Start();
        host.Until(() => Director.InitEnd && TZLPageManager.Find<MainPage>() is { isFirstEnter: false }, 30);
        Player.Home.ButtonAction("Shop");
        host.Wait(1);
        var tab = Player.Home.Owner.GetBelow<ShopPage>()!.scrollRect.Content;
        Compare("the tab, at the offers", tab, 100);
        Compare("the tab, at the bundles", tab, 800);
        Compare("the tab, at the coins", tab, 1500);

        TZLPopupManager.Show(ShopPopup.PopupName, Player.Home);
        host.Wait(1);
        Player.Click(TZLPopupManager.CurrentPopup!, "MoreOffer");
        Compare("the popup", TZLPopupManager.CurrentPopup!.Owner.GetBelow<ScrollView>()!.Content, 800);

        void Compare(string what, SceneObject content, float place)
        {
            // Moves the content around the place: at 800, a wave of 1 gives 900 and a wave of -1
            // gives 700.
            Action<float> move = wave => content.At(0, place + wave * 100);
            var (ours, bare) = Timing.ByTurns(
                () => TableScrolling.Frame(host, move), () => TableScrolling.Frame(plainHost, movePlain), turns: 10);
            table.Ratio($"{window.Width} x {window.Height}: {what}", ours, bare, goal: 1.5);
            // Frames of the plain host ran in between, so the game's run is entered again before
            // the code goes on with its page and popups.
            host.Run.Enter();
        }
    }

    /// <summary>
    /// Runs before the game starts, so that it comes up at the home page with nothing due that
    /// would cover the shop.
    /// </summary>
    private static void StoreReturningPlayer()
    {
        Preferences.Set("SORRYREWARD_STATE", "DONE");
        Play.DailyCommands.PutTodayBehind();
        Root.SetPostfix(Director.MasterDataSet);
        RoreZururo.AdvanceTo(7);
    }
}
