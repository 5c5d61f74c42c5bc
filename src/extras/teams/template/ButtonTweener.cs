namespace Q7RPlatform.Covey.UI;

/// <summary>Makes a button smaller while it is pressed, and lets it spring back.</summary>
public sealed class ButtonTweener : Component, IPressHandler
{
    private const float PressedShare = .94f, LeastScale = .1f;

    /// <summary>With 0 the scale jumps.</summary>
    public float tweenDuration = 1.3f;

    private Vector2 originScale, onUpScale, tweenTargetScale = Vector2.One;
    private bool internalTweenInProgress, isPressed;

    /// <summary>For the button's screen to read. It changes nothing here.</summary>
    public bool UseOnReleaseInsteadOfOnUp { get; private set; }

    private Vector2 onDownScale => onUpScale * PressedShare;

    public void InternalSetUseOnReleaseInsteadOfOnUp(bool use) => UseOnReleaseInsteadOfOnUp = use;

    public void OnPointerDown(PointerEvent pointer)
    {
        isPressed = true;
        Owner.Scale = onUpScale;
        AimAt(onDownScale);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        isPressed = false;
        AimAt(onUpScale);
    }

    /// <summary>Gives the button another size at rest, as a factor of the one that it was laid out in.</summary>
    public void ChangeScale(float factor) => Owner.Scale = onUpScale = originScale * factor;

    void IPressHandler.OnPress(PointerEvent pointer) => OnPointerDown(pointer);
    void IPressHandler.OnRelease(PointerEvent pointer) => OnPointerUp(pointer);

    protected override void OnCreated()
    {
        // A button that is almost invisible at first is about to pop in at its full size.
        originScale = Owner.Scale;
        onUpScale = originScale.X < LeastScale || originScale.Y < LeastScale ? Vector2.One : originScale;
    }

    protected override void OnDisabled()
    {
        Tweens.Kill(Owner);

        // A button that its own click hides must not come back half pressed.
        if (internalTweenInProgress || isPressed)
            Owner.Scale = onUpScale;
        internalTweenInProgress = isPressed = false;
    }

    private void AimAt(Vector2 scale)
    {
        tweenTargetScale = scale;
        if (tweenDuration < float.Epsilon)
        {
            Owner.Scale = tweenTargetScale;
            return;
        }

        if (internalTweenInProgress)
            Tweens.Complete(Name);
        internalTweenInProgress = true;
        Owner.TweenScale(tweenTargetScale, tweenDuration).Ease(Ease.OutElastic with { Strength = 1.2f, Period = .15f }).Id(Name)
            .OnComplete(() => internalTweenInProgress = false);
    }
}
