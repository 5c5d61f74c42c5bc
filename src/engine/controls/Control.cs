namespace Lexiglade.Engine;

/// <summary>Base class of buttons, sliders, text fields and the like. Takes the pointer, has a state, and can be selected.</summary>
public abstract class Control : Component, IHoverHandler, IPressHandler
{
    private bool isHeld;
    private Color shade = Color.White, fadeFrom;
    private float faded = 1;

    /// <summary>Raised inside the call or the pointer event that changes <see cref="State"/>.</summary>
    public event Action<ControlState>? StateChanged;

    public ControlState State { get; private set; }

    /// <summary>Switches the control on or off. While off, it still covers what lies behind it, and its parents get the clicks.</summary>
    public bool Interactable
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    } = true;

    /// <summary>Running, switched on, and in no canvas group that is switched off.</summary>
    public bool IsInteractable => IsRunning && Interactable && GroupsAllow();

    public bool IsSelected { get; private set; }
    public bool IsHovered { get; private set; }

    /// <summary>The colours for each state. If null, nothing is tinted, and <see cref="StateChanged"/> can drive the look.</summary>
    public Tints? Tints { get; set; }

    /// <summary>The graphic that is tinted; by default the first on the object or below it.</summary>
    public Graphic? Target { get => field ??= Owner.GetAllBelow<Graphic>().FirstOrDefault(graphic => graphic is not HitArea); set; }

    /// <summary>If true for the selected control, the host turns on typed text and the input method.</summary>
    public virtual bool WantsText => false;

    bool IPressHandler.TakesPress => IsInteractable;

    /// <summary>Whether the control stays pressed wherever the pointer goes. Others do only while a release would click them.</summary>
    protected virtual bool FollowsPointer => false;

    public void Select() => Input.Selected = this;

    public void Deselect()
    {
        if (IsSelected)
            Input.Selected = null;
    }

    public virtual void OnPointerEnter(PointerEvent pointer) => SetPointer(hovered: true, isHeld);
    public virtual void OnPointerExit(PointerEvent pointer) => SetPointer(hovered: false, isHeld);
    public virtual void OnPress(PointerEvent pointer) => SetPointer(hovered: true, held: true);
    public virtual void OnRelease(PointerEvent pointer) => SetPointer(IsHovered, held: false);

    protected virtual void OnSelected() { }
    protected virtual void OnDeselected() { }

    /// <summary>Called for each key that goes down or repeats while the control is selected, in order with <see cref="OnText"/>.</summary>
    protected virtual void OnKey(KeyStroke stroke) { }

    protected virtual void OnText(string text) { }

    /// <inheritdoc cref="InputEvent.Composition"/>
    protected virtual void OnComposition(string text, int caret) { }

    /// <param name="instant">True when the control has just been shown. It then takes the look of its state without a fade.</param>
    protected virtual void OnStateChanged(ControlState state, bool instant)
    {
        (fadeFrom, faded) = (shade, instant ? 1 : 0);
        Fade(0);
    }

    /// <summary>Shows one moment of the tint's fade.</summary>
    protected virtual void ApplyTint(Color tint) => Target?.Shade = tint;

    protected override void OnCreated() => HitArea.Ensure(Owner);

    protected override void OnEnabled()
    {
        IsHovered = Input.Hovered?.IsWithin(Owner) ?? false;
        Refresh(instant: true);
    }

    protected override void OnDisabled()
    {
        (IsHovered, isHeld) = (false, false);
        Deselect();
    }

    // No event tells that a canvas group has changed or that the held pointer has slipped away, so the state is checked once a frame.
    protected internal override void OnUpdate()
    {
        Refresh();
        if (faded < 1)
            Fade(Run.Clock.UnscaledDelta);
    }

    internal void SelectionChanged(bool selected)
    {
        if (selected == IsSelected)
            return;

        IsSelected = selected;
        Log.Guard(selected ? OnSelected : OnDeselected);
        Refresh();
    }

    internal void Take(in InputEvent written)
    {
        if (written.Kind == InputEvent.Kinds.KeyDown)
            OnKey(written.Stroke);
        else if (written.Kind == InputEvent.Kinds.Text)
            OnText(written.Text);
        else
            OnComposition(written.Text, written.Caret);
    }

    private void SetPointer(bool hovered, bool held)
    {
        (IsHovered, isHeld) = (hovered, held);
        Refresh();
    }

    private void Refresh(bool instant = false)
    {
        if (!IsRunning)
            return;

        var (before, now) = (State, FindState());
        if (now == before && !instant)
            return;

        State = now;
        OnStateChanged(now, instant);
        if (now != before)
            StateChanged.Raise(now);

        if (State == ControlState.Disabled)
            Deselect();
    }

    private ControlState FindState()
    {
        if (!IsInteractable)
            return ControlState.Disabled;

        if (isHeld && (FollowsPointer || (IsHovered && Run.State<InputSystem>().Router.IsTap)))
            return ControlState.Pressed;

        if (IsHovered && !(Input.PointerHeld && !Input.PointerDown))
            return ControlState.Highlighted;

        return IsSelected ? ControlState.Selected : ControlState.Normal;
    }

    private bool GroupsAllow()
    {
        for (var at = Owner; at != null; at = at.Parent)
        {
            if (at.Get<CanvasGroup>() is { IsRunning: true, Interactable: false })
                return false;
        }

        return true;
    }

    private void Fade(float seconds)
    {
        faded = Tints is { FadeSeconds: > 0 } ? Math.Min(1, faded + seconds / Tints.FadeSeconds) : 1;
        if (Tints == null)
            return;

        shade = faded < 1 ? Color.Lerp(fadeFrom, Tints[State], faded) : Tints[State];
        ApplyTint(shade);
        if (faded < 1)
            Run.WakeIn(0);
    }
}
