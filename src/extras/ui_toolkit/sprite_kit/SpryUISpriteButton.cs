namespace Lexiglade.SpriteKit;

/// <summary>Swaps the sprite on its object for as long as an item is held.</summary>
public sealed class SpryUISpriteButton : Component
{
    private SpryUIItem? heard;
    private bool isDown;

    /// <summary>Without one it takes the item on its own object, if there is one.</summary>
    public SpryUIItem? uiItem { get; set; }

    /// <summary>An empty name leaves the sprite as it is.</summary>
    public string buttonDownSprite { get; set; } = "";

    public string buttonUpSprite { get; set; } = "";

    /// <summary>Stays down when the held pointer slides off.</summary>
    public bool UseOnReleaseInsteadOfOnUp { get; private set; }

    /// <summary>Counts from the next time that it is enabled.</summary>
    public void InternalSetUseOnReleaseInsteadOfOnUp(bool state) => UseOnReleaseInsteadOfOnUp = state;

    public void ButtonDown() => Show(down: true);
    public void ButtonUp() => Show(down: false);

    protected override void OnFirstFrame() => Show(isDown);

    protected override void OnEnabled()
    {
        heard = uiItem ?? Owner.Get<SpryUIItem>();
        heard?.OnDown += Lower;
        if (UseOnReleaseInsteadOfOnUp)
            heard?.OnRelease += Raise;
        else
            heard?.OnUp += Raise;
    }

    protected override void OnDisabled()
    {
        heard?.OnDown -= Lower;
        heard?.OnRelease -= Raise;
        heard?.OnUp -= Raise;

        // The release will not be heard any more.
        if (isDown && heard is { IsHeld: true })
            ButtonUp();
    }

    private void Lower(SpryUIItem item) => ButtonDown();
    private void Raise(SpryUIItem item) => ButtonUp();

    private void Show(bool down)
    {
        isDown = down;
        Owner.Get<SprySprite>()?.SetSprite(down ? buttonDownSprite : buttonUpSprite);
    }
}
