namespace Q7RModule.Localization;

/// <summary>Gives the picture of its object the sprite of the chosen language.</summary>
public abstract class LocalizedSprite<TImage> : LocalizedComponent where TImage : Image, new()
{
    /// <summary>If it is empty, it becomes the name of the sprite in the layout.</summary>
    public string spriteKey = "";

    private TImage image = null!;

    public void ReloadSprite()
    {
        if (LocalizationHelper.GetSprite(spriteKey) is { } sprite)
            image.Sprite = sprite.Name;
    }

    protected override void OnAttached() => image = Owner.GetOrAdd<TImage>();

    protected override void OnCreated() => spriteKey = string.IsNullOrEmpty(spriteKey) ? image.Sprite ?? "" : spriteKey;

    protected override void Reload() => ReloadSprite();
}
