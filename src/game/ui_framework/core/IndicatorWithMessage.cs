using Lexiglade.Look;
using Lexiglade.Shell;

namespace Q7RModule.Core;

/// <summary>The face of a lock: it stops the pointer in the whole window, unseen or with a curtain, turning leaves and a word.</summary>
public sealed class IndicatorWithMessage : Component
{
    public const string Loading = "Loading...";

    private Labelled busy = null!;

    public string Text { get => busy.Value; set => busy.Value = value; }

    /// <summary>A hidden one that outlives scenes.</summary>
    public static IndicatorWithMessage Create()
    {
        var root = SceneObject.Create("IndicatorWithMessage").Hidden();
        root.KeepAcrossScenes();
        root.Add(new Canvas { Overlay = true, Order = Stacking.Overlay.Lock });
        root.Add(new HitArea { CoversWindow = true });
        return root.Add(new IndicatorWithMessage { busy = root.Busy("") });
    }

    public void Show(bool enableCurtain, string message)
    {
        Text = enableCurtain ? message : "";
        busy.Owner.Active = enableCurtain;
        Owner.Active = true;
    }

    public void Hide() => Owner.Active = false;
}
