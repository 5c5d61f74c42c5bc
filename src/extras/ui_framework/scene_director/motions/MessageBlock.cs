using CXCommon;

namespace Lexiglade.UiFramework;

/// <summary>A message over all that a camera draws: a plane that darkens, a turning circle and a line of text.</summary>
/// <remarks>Its parts are in world units, and are scaled by the width of the view.</remarks>
public sealed class MessageBlock : Component
{
    private const float FadeSeconds = .3f, SpinSeconds = 60, TextScale = .022500057f, TextDrop = -.15f;
    private const int Turns = 28;

    public required SceneObject circle, message, plane;
    public float fadeTarget = .5f;

    public string Text { get => message.Get<Text>()!.Value; set => message.Get<Text>()!.Value = value; }

    public void SetPlaneColor(Color color) => plane.FindColoredObject()?.Color = color;

    public void Show(Canvas? cam)
    {
        Debugger.Assert(cam != null);
        if (cam == null)
            return;

        Owner.SetParent(cam.Owner);
        Owner.BringToFront();

        // The fade-in ends an earlier Hide, which switches the block off.
        plane.FadeIn(FadeSeconds, fadeTarget);
        Owner.Active = true;
        circle.Round(Turns, SpinSeconds, clockwise: false);

        var view = Scene.GetCameraSizeInWorldSpace(cam);
        (Owner.LocalPosition, Owner.Scale) = (Vector3.UnitZ, Vector2.One / cam.Owner.WorldScale);
        circle.Scaled(view.X);
        message.Scaled(view.X * TextScale).LocalPosition = new Vector3(0, view.X * TextDrop, 1);
        plane.Scale = view;
    }

    public void Hide() => plane.FadeOut(FadeSeconds, deActivate: false, () => Owner.Active = false);

    /// <summary>Stops the circle's tween. It would go on while the block is hidden, and keep the window awake for a minute.</summary>
    protected override void OnDisabled() => circle.KillTweens();
}
