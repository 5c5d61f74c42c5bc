/*
 * Counts the frames that are still drawn when nothing happens, with a goal of none. Measure does
 * this for a built page without tweens, the game's home page and level 2, each after its start or
 * transition is over, and then leaves the rest to Sessions. DrawnAtRest does the counting for all
 * three.
 */
using Lexiglade.Puzzle;
using Lexiglade.Shell;

namespace Lexiglade.Benchmarks;

/// <summary>What the game costs while the player does nothing.</summary>
internal static class AtRest
{
    private static readonly TimeSpan UntilRest = TimeSpan.FromSeconds(10), Watched = TimeSpan.FromSeconds(10);

    public static void Measure(Table table)
    {
        using (var host = new HeadlessHost().Start())
        {
            BusyPage.Build();
            table.Figure("the busy page without its tweens, frames drawn", DrawnAtRest(host), goal: 0, "");
        }

        using (var host = new HeadlessHost(new AgreedGame()) { BeforeStart = StorePlayer }.Start())
        {
            host.Until(() => Director.InitEnd && !Tessel.TZLPageManager.IsPlayingTransition);
            table.Figure("the home page, frames drawn", DrawnAtRest(host), goal: 0, "");
            Player.Home.ButtonAction("Play");
            host.Until(() => RoreZururo.gameState == GAME_STATE.PLAY);
            table.Figure("level 2, where no booster hops, frames drawn", DrawnAtRest(host), goal: 0, "");
        }

        Sessions.MeasureRest(table);
    }

    private static void StorePlayer()
    {
        Root.SetPostfix(Director.MasterDataSet);
        RoreZururo.AdvanceTo(2);
    }

    /// <summary>
    /// Steps through both spans but returns only the count of the second, so what is drawn while
    /// the page settles doesn't matter.
    /// </summary>
    private static int DrawnAtRest(HeadlessHost host)
    {
        DrawnWithin(UntilRest);
        return DrawnWithin(Watched);

        // The time is turned into a number of frames, rounded down. Count runs the step and the
        // drawing once per frame and adds up those where Draw returned true.
        int DrawnWithin(TimeSpan time) => Enumerable.Range(0, (int)(time.TotalSeconds / HeadlessHost.FrameSeconds)).Count(_ =>
        {
            host.Step();
            return host.Draw();
        });
    }
}
