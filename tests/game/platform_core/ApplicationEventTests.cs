/*
 * Tests how application events reach their listeners: in which order, how often, and what happens
 * when the list changes during an event. Each listener writes its name and the event into the
 * shared list told, so the order across listeners can be read from there. A further test lets a
 * listener paint in the last drawing pass and checks a pixel.
 */
using Q7RPlatform.Base;

namespace Lexiglade.Tests.PlatformCore;

public class ApplicationEventTests
{
    private readonly List<string> told = [];

    [Fact]
    public void Listeners_are_told_once_by_order_and_then_by_registration()
    {
        using var game = BarePlatform.Start();
        var twice = new Listener("B", told);
        // A has order 32 and comes last although it was added first. B and C share order 0 and
        // keep the order in which they were added, and B is told once despite being added twice.
        foreach (var listener in new[] { new Listener("A", told, order: 32), twice, new Listener("C", told), twice })
            ApplicationEventHelper.AddListener(listener);

        game.Host.Run.Focus(false);
        game.Host.Run.Pause(true);
        game.Host.Run.Close();
        Assert.Equal("B-blur C-blur A-blur B-pause C-pause A-pause B-quit C-quit A-quit", string.Join(' ', told));
    }

    [Fact]
    public void Who_comes_or_goes_during_an_event_counts_from_the_next()
    {
        using var game = BarePlatform.Start();
        Listener leaving = new("leaving", told), coming = new("coming", told);
        // The action runs at every event, so the resume removes and adds the same listeners again.
        // That changes nothing, as coming is still told once.
        ApplicationEventHelper.AddListener(new Listener("first", told, also: () =>
        {
            ApplicationEventHelper.RemoveListener(leaving);
            ApplicationEventHelper.AddListener(coming);
        }));
        ApplicationEventHelper.AddListener(leaving);

        game.Play("pause", "resume");
        // The round that is under way keeps its old list: leaving still hears the pause, and
        // coming hears nothing before the resume.
        Assert.Equal(["first-pause", "leaving-pause", "first-resume", "coming-resume"], told);
    }

    [Fact]
    public void A_listener_of_the_last_pass_draws_over_the_picture()
    {
        using var game = BarePlatform.Start();
        ApplicationEventHelper.AddGuiListener(new Listener("flash", told));
        game.Step();

        using var picture = game.Host.Shot();
        Assert.Equal(new SkiaSharp.SKColor(255, 0, 0), picture.GetPixel(100, 100));
    }

    private sealed class Listener(string name, List<string> told, int order = 0, Action? also = null)
        : IApplicationEventListener, IOnGUIListener
    {
        public int callbackOrder => order;

        public void OnAppFocus(bool focused) => Note(focused ? "focus" : "blur");
        public void OnAppPause(bool paused) => Note(paused ? "pause" : "resume");
        public void OnAppQuit() => Note("quit");
        public void OnGuiPass(Overlay overlay) => overlay.FillWindow(Color.Hex("#FF0000"));

        private void Note(string what)
        {
            // Noted before the extra action runs, so the listener's own entry precedes whatever
            // that action causes.
            told.Add($"{name}-{what}");
            also?.Invoke();
        }
    }
}
