namespace Q7RModule.Utility;

/// <summary>Shortens the drop shadows of a control while it is pressed, so that the control seems to sink into the page.</summary>
public sealed class SelectableEffectShadow : Component
{
    private readonly Dictionary<DropShadow, Vector2> baseDistances = [];

    /// <summary>0 while the control is pressed, 1 at rest.</summary>
    private float lifted = 1;

    private bool isPressed;

    public Control SelectableTarget => field ??= Owner.Get<Control>()!;
    public IReadOnlyList<DropShadow> Shadows => field ??= [.. SelectableTarget.Target?.Owner.GetAllBelow<DropShadow>(true) ?? []];

    public void ResetDistance()
    {
        Tweens.Kill(this);
        isPressed = false;
        Lift(1);
    }

    protected override void OnCreated()
    {
        // Only a shadow that falls to the right or upwards moves.
        foreach (var shadow in Shadows.Where(shadow => shadow.Distance.X > 0 || shadow.Distance.Y > 0))
            baseDistances[shadow] = shadow.Distance;

        SelectableTarget.StateChanged += Follow;
    }

    protected override void OnEnabled() => ResetDistance();

    /// <summary>Moves the shadows. After an interrupted movement, they start from the far end, but in less time.</summary>
    private void Follow(ControlState state)
    {
        if (isPressed == (state == ControlState.Pressed))
            return;

        isPressed = !isPressed;
        float goal = isPressed ? 0 : 1, seconds = Math.Abs(goal - lifted) * (SelectableTarget.Tints?.FadeSeconds ?? 0);
        Tweens.Kill(this);
        Tweens.Float(this, 1 - goal, goal, seconds, Lift).Ease(Ease.Linear);
    }

    private void Lift(float share)
    {
        lifted = share;
        foreach (var (shadow, distance) in baseDistances)
            shadow.Distance = distance * share;
    }
}
