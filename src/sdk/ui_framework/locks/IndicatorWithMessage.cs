using Lexiglade.Look;
using Lexiglade.Shell;

namespace Q7RModule.Core;

/// <summary>The face of a lock: it stops the pointer in the whole window, unseen or with a curtain, turning leaves and a word.</summary>
public sealed class IndicatorWithMessage : Component
{
    public const string Loading = "Loading...";

    /// <summary>Most waits are over sooner, and a curtain would only flash. It is game time, so none falls behind a sheet.</summary>
    private const double CurtainAfter = .3;

    private const double NewsFadesIn = .3;

    private Labelled busy = null!;
    private Routine? curtainCall;

    private sealed class State
    {
        public IndicatorWithMessage? Shared;
    }

    /// <summary>Like <see cref="Show"/> and <see cref="Hide"/>, it is about the one that <see cref="ScreenLock"/> uses.</summary>
    public static string Text { get => Shared.InternalText; set => Shared.InternalText = value; }

    public string InternalText { get => busy.Value; set => busy.Value = value; }

    private static IndicatorWithMessage Shared => Run.State<State>().Shared ??= Create();

    public static void Show(bool enableCurtain, string message) => Shared.ShowInternal(enableCurtain, message);
    public static void Hide() => Run.State<State>().Shared?.HideInternal();

    /// <summary>A hidden one that outlives scenes.</summary>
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

        // The curtain takes as long. On the bright page the word would stand across the page's own.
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
