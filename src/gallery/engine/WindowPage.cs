/*
 * Writes what the host reports to lines of text. Layout adds the component, stores three lines in
 * its fields and fills the device line once. From then on OnUpdate rewrites size and pointer when
 * either has changed, while the callbacks for creation, focus and pause go through Tell to the
 * news line.
 */
namespace Lexiglade.Gallery;

/// <summary>Shows what the host tells the program: the window's size, the pointer, the time, focus and pauses.</summary>
internal sealed class WindowPage : Component
{
    private Text size = null!, pointer = null!, news = null!;
    /// <summary>
    /// Null before the first update, so the first comparison differs and both lines are written.
    /// </summary>
    private (Vector2 Window, Vector2 Pointer, bool Held)? shown;
    private int pauses;

    public static void Layout(SceneObject page)
    {
        var window = page.Add<WindowPage>();
        window.size = Line("Size", y: 150);
        window.pointer = Line("Pointer", y: 50);
        window.news = Line("News", y: -50);
        Line("Device", y: -150).Value = $"{Run.Outside.Facts.DeviceModel}, {Run.Outside.Facts.Locale}";

        Text Line(string name, float y) =>
            page.Child(name).At(0, y).Sized(680, 80).Add(new Text { FontSize = 32, Color = Color.White, Align = TextAlign.Center });
    }

    /// <summary>
    /// Tell writes to news, so this has to run after Layout has stored that line.
    /// </summary>
    protected override void OnCreated() => Tell("opened");
    protected override void OnFocus(bool focused) => Tell(focused ? "focused" : "not focused");

    protected override void OnPause(bool paused)
    {
        pauses += paused ? 1 : 0;
        Tell(paused ? "paused" : "resumed");
    }

    protected override void OnUpdate()
    {
        // Taking off half the screen moves the pointer's origin to the middle.
        var now = (Window: View.WindowSize, Pointer: Input.PointerPosition - View.ScreenSize / 2, Held: Input.PointerHeld);
        if (now == shown)
            return;

        shown = now;
        size.Value = $"window {now.Window.X:0} x {now.Window.Y:0} units";
        pointer.Value = FormattableString.Invariant($"pointer {(now.Held ? "held" : "free")} at {now.Pointer.X:0} {now.Pointer.Y:0}");
    }

    private void Tell(string what) => news.Value = $"{what} at {Run.Clock.Time:0} s of game time, pauses: {pauses}";
}
