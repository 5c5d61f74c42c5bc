using Lexiglade.Puzzle;
using Lexiglade.Shell;
using SDL;
using SkiaSharp;
using Tessel;
using static SDL.SDL3;

namespace Lexiglade.Benchmarks;

/// <summary>The largest level in play, without a graphics card: entering it, a swipe, and a word on its way to the list.</summary>
internal sealed class PuzzleScreen(HeadlessHost host, FrameWindow window, Table table)
{
    private const double FlightSeconds = .9;

    private static PlayPage Page => (PlayPage)TZLPageManager.CurrentPage!;

    public static void Measure(Table table) => Display.Use(table, () =>
    {
        using var host = new HeadlessHost(new LexigladeApp()) { WindowPixels = (720, 1280) }.Start();
        using var window = new FrameWindow(host, 720, 1280);
        new PuzzleScreen(host, window, table).Play();
    });

    private void Play()
    {
        var entry = Root.Data.packs.Length == 0 ? [] : new List<double>();
    }
}
