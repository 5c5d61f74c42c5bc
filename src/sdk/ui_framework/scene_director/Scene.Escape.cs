using Lexiglade.Device;
using Q7RPlatform.Core;

namespace Lexiglade.UiFramework;

// The back key.
public partial class Scene
{
    private const float ESCAPE_TIME_INTERVAL = 1;

    private sealed partial class State
    {
        public EscapeWatch? EscapeWatch;
    }

    /// <summary>
    /// While this is true, the back key calls <c>OnEscape</c> on the top popup, or else on the scene, at most once a second.
    /// </summary>
    public static bool EnableAndroidEscapeEvent
    {
        get => Own.EscapeWatch is { Enabled: true };
        set => (Own.EscapeWatch ??= EscapeWatch.MadeOnDemand).Enabled = value;
    }

    private static void Escape()
    {
        if ((CurrentPopup() ?? CurrentScene()) is { } target)
            target.Send("OnEscape");
        else
            Debugger.Warning("Escape : Does not response any scene or popup.");
    }

    private sealed class EscapeWatch : SingletonSceneComponent<EscapeWatch>
    {
        private double passTime;

        protected override void OnUpdate()
        {
            passTime += Run.Clock.Delta;
            if (IsLocked || Phone.Platform != RuntimePlatform.Android || !Input.BackReleased || passTime < ESCAPE_TIME_INTERVAL)
                return;

            passTime = 0;
            Escape();
        }
    }
}
