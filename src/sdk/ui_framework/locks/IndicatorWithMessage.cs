using Lexiglade.Look;
using Lexiglade.Shell;

namespace Q7RModule.Core;

/// <summary>Blocks the pointer in the whole window during a lock. Can show a dark curtain with turning leaves and a message.</summary>
public sealed class IndicatorWithMessage : Component
{
    public const string Loading = "Loading...";

    /// <summary>
    /// In seconds of game time, which stands still while a device sheet is open. Most waits are shorter, and a curtain would only flash.
    /// </summary>
    private const double CurtainAfter = .3;

    private const double NewsFadesIn = .3;

    private Labelled busy = null!;
    private Routine? curtainCall;

    private sealed class State
    {
        public IndicatorWithMessage? Shared;
    }

    /// <summary>The message of the indicator that <see cref="ScreenLock"/> uses.</summary>
    public static string Text { get => Shared.InternalText; set => Shared.InternalText = value; }

    public string InternalText { get => busy.Value; set => busy.Value = value; }

    private static IndicatorWithMessage Shared => Run.State<State>().Shared ??= Create();

    public static void Show(bool enableCurtain, string message) => Shared.ShowInternal(enableCurtain, message);
    public static void Hide() => Run.State<State>().Shared?.HideInternal();

    /// <summary>Makes a hidden indicator that outlives scenes.</summary>
    public static IndicatorWithMessage Create()
    {
        var root = SceneObject.Create("IndicatorWithMessage").Hidden();
        root.KeepAcrossScenes();
        root.Add(new Canvas { Overlay = true, Order = Stacking.Overlay.Lock });
        root.Add(new HitArea { CoversWindow = true });
        return root.Add(new IndicatorWithMessage { busy = root.Busy("").Hidden() });
    }

    public void ShowInternal(bool enableCurtain, string message)
    {
        Input.Interrupt();
        InternalText = enableCurtain ? message : "";
        Owner.Active = true;
        if (enableCurtain)
            curtainCall ??= StartRoutine(DrawCurtain());
        else
            LiftCurtain();
    }

    public void HideInternal()
    {
        LiftCurtain();
        Owner.Active = false;
    }

    protected override void OnUpdate() => LockOut.Count();

    private IEnumerator<Wait> DrawCurtain()
    {
        yield return Wait.Seconds(CurtainAfter);
        busy.Owner.Active = true;

        // Fade the message in as slowly as the curtain. On a page that is still bright, it would stand across the page's texts.
        var news = busy.Label.Owner.Parent!.GetOrAdd<CanvasGroup>();
        news.Opacity = 0;
        news.TweenOpacity(1, NewsFadesIn).Ease(Ease.InQuad).Unscaled();
    }

    private void LiftCurtain()
    {
        curtainCall?.Stop();
        (curtainCall, busy.Owner.Active) = (null, false);
    }
}
