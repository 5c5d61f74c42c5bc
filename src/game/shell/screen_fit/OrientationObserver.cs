using Lexiglade.Device;
using Q7RModule.CXConsent;

namespace Lexiglade.Shell;

/// <summary>Watches whether the screen is upright, and raises <see cref="onChange"/> when a turn has taken effect.</summary>
/// <remarks>The game's stage is always in portrait, so no scene of the game contains this component.</remarks>
public sealed class OrientationObserver : Component
{
    private const double CheckSeconds = 1;

    private double tick = CheckSeconds;
    private Routine? turning;

    private sealed class State
    {
        public Action<ScreenOrientation>? OnChange;
        public ScreenOrientation Orientation;
        public Vector2 NativeResolution;
        public bool AndroidLock;
    }

    public static event Action<ScreenOrientation> onChange { add => Own.OnChange += value; remove => Own.OnChange -= value; }

    public static ScreenOrientation Orientation => Own.Orientation;

    /// <summary>The screen size for which sprites are made, in the present orientation.</summary>
    public static Vector2 NativeResolution => Own.NativeResolution;

    private static State Own => Run.State<State>();

    public static bool IsPortrate() => Own.AndroidLock || !Rotation.IsLandscape;

    public static void UpdateCamResolution(ScreenOrientation orientation) => Own.NativeResolution = orientation switch
    {
        ScreenOrientation.Portrait => new Vector2(640, 960),
        ScreenOrientation.LandscapeLeft => new Vector2(960, 640),
        _ => NativeResolution,
    };

    /// <summary>Locks or unlocks the orientation. Cannot unlock it while the system has locked it.</summary>
    public static void OrientationLock(bool isLock)
    {
        if (Own.AndroidLock && !isLock)
            return;

        Rotation.IsAllowed = !isLock;
        Rotation.IsHeldUpright &= isLock;
    }

    protected override void OnCreated()
    {
        Own.Orientation = Rotation.IsLandscape ? ScreenOrientation.LandscapeLeft : ScreenOrientation.Portrait;
        UpdateCamResolution(Orientation);
        UpdateAndroidScreenLock();
    }

    protected override void OnFocus(bool focused) => UpdateAndroidScreenLock();

    protected override void OnUpdate()
    {
        tick += Run.Clock.Delta;
        if (tick <= CheckSeconds)
            return;

        tick -= CheckSeconds;
        SetOrientation(IsPortrate() ? ScreenOrientation.Portrait : ScreenOrientation.LandscapeLeft);
    }

    private void UpdateAndroidScreenLock()
    {
        if (Rotation.IsLockedBySystem is not { } isLocked || isLocked == Own.AndroidLock)
            return;

        Own.AndroidLock = isLocked;
        OrientationLock(isLocked);
        if (!isLocked || Orientation == ScreenOrientation.Portrait)
            return;

        Rotation.IsHeldUpright = true;
        SetOrientation(ScreenOrientation.Portrait);
    }

    private void SetOrientation(ScreenOrientation orientation)
    {
        if (orientation == Orientation)
            return;

        // An earlier turn that never took effect must not be reported when this one does.
        turning?.Stop();
        Own.Orientation = orientation;
        turning = StartRoutine(Turn(orientation));
    }

    private static IEnumerator<Wait> Turn(ScreenOrientation orientation)
    {
        UpdateCamResolution(orientation);
        yield return Wait.Until(() => orientation == ScreenOrientation.Portrait ? View.Aspect < 1 : View.Aspect > 1);
        yield return Wait.NextFrame;
        Own.OnChange?.Invoke(orientation);
    }
}
