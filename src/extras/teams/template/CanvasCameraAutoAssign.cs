namespace Q7RPlatform.Covey.UI;

/// <summary>Puts an outermost canvas in front of the view when it is enabled, and again once a new scene has settled its view.</summary>
public sealed class CanvasCameraAutoAssign : Component
{
    private const double SceneSettlesIn = .1;

    private Canvas? canvas;

    protected override void OnCreated() => canvas = Owner.Get<Canvas>();

    protected override void OnEnabled()
    {
        Assign();
        Scenes.Changed += AssignSoon;
    }

    protected override void OnDisabled() => Scenes.Changed -= AssignSoon;

    private void AssignSoon() => Tweens.After(SceneSettlesIn, Assign, this);

    private void Assign()
    {
        if (canvas == null || Owner.GetComponentInParentRecursive<Canvas>() != null)
            return;

        Owner.Scaled(View.WorldPerScreen).Size = View.ScreenSize;
        Owner.Position = View.Position.WithZ(Owner.WorldDepth);
    }
}
