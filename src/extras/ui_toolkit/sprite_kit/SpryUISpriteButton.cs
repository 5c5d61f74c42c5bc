namespace Lexiglade.SpriteKit;

/// <summary>Swaps the sprite on its object for as long as an item is held.</summary>
public sealed class SpryUISpriteButton : Component
{
    private SpryUIItem? usedItem;
    private bool isDown;

    /// <summary>If it is null, the item on the component's own object is used.</summary>
    public SpryUIItem? uiItem { get; set; }

    /// <summary>An empty name leaves the sprite as it is.</summary>
    public string buttonDownSprite { get; set; } = "";

    public string buttonUpSprite { get; set; } = "";

    /// <summary>Stays down when the held pointer slides off.</summary>
    public bool UseOnReleaseInsteadOfOnUp { get; private set; }

    /// <summary>Takes effect when the component is next enabled.</summary>
    public void InternalSetUseOnReleaseInsteadOfOnUp(bool state) => UseOnReleaseInsteadOfOnUp = state;

    public void ButtonDown() => Show(down: true);
    public void ButtonUp() => Show(down: false);

    protected override void OnFirstFrame() => Show(isDown);

    protected override void OnEnabled()
    {
        usedItem = uiItem ?? Owner.Get<SpryUIItem>();
        usedItem?.OnDown += Lower;
        if (UseOnReleaseInsteadOfOnUp)
            usedItem?.OnRelease += Raise;
        else
            usedItem?.OnUp += Raise;
    }

    protected override void OnDisabled()
    {
        usedItem?.OnDown -= Lower;
        usedItem?.OnRelease -= Raise;
        usedItem?.OnUp -= Raise;

        // This component no longer gets the event for the release.
        if (isDown && usedItem is { IsHeld: true })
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
