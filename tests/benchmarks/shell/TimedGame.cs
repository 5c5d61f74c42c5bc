using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Benchmarks;

/// <summary>The game in its window, until its first page takes clicks: it prints how long that took and its longest frame.</summary>
internal sealed class TimedGame : LexigladeApp
{
    public const string Option = "--timed-game";

    public static int Play(string store) =>
        WindowHost.Play(new TimedGame(), new WindowOptions("Lexiglade") { DataFolder = store, Graphics = GraphicsPath.Cpu });

    public override void AfterSceneLoad()
    {
        base.AfterSceneLoad();
        Watch().Forget();
    }

    private static async Task Watch()
    {
        var clock = Run.Clock;
        bool isShown = false;
        double shown = 0, last = 0, longest = 0;
        Log.Hook += line =>
        {
            if (line.Text.StartsWith(WindowProcess.FirstPictureLine, StringComparison.Ordinal))
                (isShown, shown, last) = (true, clock.RealTime, clock.RealTime);
        };

        while (!Director.InitEnd || TZLPageManager.CurrentPage is not { InputEnabled: true } || Q7RModule.Core.ScreenLock.IsLock)
        {
            await Wait.NextFrame;
            if (isShown)
                (longest, last) = (Math.Max(longest, clock.RealTime - last), clock.RealTime);
        }

        Console.WriteLine(FormattableString.Invariant($"{Option} {(last - shown) * 1000} {longest * 1000}"));
        Run.Quit();
    }
}
