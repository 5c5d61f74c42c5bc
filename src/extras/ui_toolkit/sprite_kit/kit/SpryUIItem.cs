namespace Lexiglade.SpriteKit;

/// <summary>Raises events for the kit's controls when the pointer presses or leaves the rectangle of its object.</summary>
public sealed class SpryUIItem : Component, IPressHandler, IHoverHandler
{
    public event Action<SpryUIItem>? OnDown;

    /// <summary>The held pointer was let go, or has slid off.</summary>
    public event Action<SpryUIItem>? OnUp;

    /// <summary>The pointer was let go, wherever that was.</summary>
    public event Action<SpryUIItem>? OnRelease;

    internal bool IsHeld { get; private set; }

    /// <summary>Held, and the pointer has not slid off.</summary>
    internal bool IsDown { get; private set; }

    void IPressHandler.OnPress(PointerEvent pointer) => Press();
    void IPressHandler.OnRelease(PointerEvent pointer) => Release();
    void IHoverHandler.OnPointerEnter(PointerEvent pointer) { }
    void IHoverHandler.OnPointerExit(PointerEvent pointer) => Rise();

    internal void Press()
    {
        if (IsHeld)
            return;

        IsHeld = IsDown = true;
        OnDown?.Invoke(this);
    }

    internal void Release()
    {
        if (!IsHeld)
            return;

        IsHeld = false;
        Rise();
        OnRelease?.Invoke(this);
    }

    protected override void OnCreated() => HitArea.Ensure(Owner);
    protected override void OnDisabled() => Release();

    private void Rise()
    {
        if (!IsDown)
            return;

        IsDown = false;
        OnUp?.Invoke(this);
    }
}
