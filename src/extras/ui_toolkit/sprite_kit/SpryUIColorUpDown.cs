namespace Lexiglade.SpriteKit;

/// <summary>Tints a held item: its main object takes the down colour, and all else is darkened by it in proportion.</summary>
public sealed class SpryUIColorUpDown : Component
{
    private sealed record SpryColorSprite(SprySprite sprySprite, Color upColor);
    private sealed record SpryColorTextMesh(SpryTextMesh spryTextMesh, Color upColor, Color upBottomColor);
    private sealed record ColorTextMesh(Text textMesh, Color upColor);

    private SpryColorSprite[] sprySprites = [];
    private SpryColorTextMesh[] spryTextMeshs = [];
    private ColorTextMesh[] textMeshs = [];
    private SpryUIItem? item;

    /// <summary>The main object: that of <see cref="buttonSprite"/> if there is one, and its own if neither is set.</summary>
    public SceneObject? target { get; set; }

    public SprySprite? buttonSprite { get; set; }
    public bool isChildTween { get; set; }
    public float tweenDuration { get; set; } = .2f;

    /// <summary>The main object's colour at rest, from the next capture on.</summary>
    public Color UpColor { get; set; } = Color.White;

    public Color downColor { get; set; } = Color.White;

    /// <summary>Captures the colours to return to. A change of theme also gives the main object its colour at once.</summary>
    public void SetColor(bool isChangeTheme)
    {
        var main = target = buttonSprite?.Owner ?? target ?? Owner;
        var parts = (isChildTween ? main.GetAllBelow<Graphic>(includeInactive: true) : main.Components.OfType<Graphic>()).ToList();
        sprySprites = [.. parts.OfType<SprySprite>().Select(sprite => new SpryColorSprite(sprite, Resting(sprite)))];
        spryTextMeshs = [.. parts.OfType<SpryTextMesh>().Select(text => new SpryColorTextMesh(text, Resting(text), text.color2))];
        textMeshs = [.. parts.OfType<Text>().Where(t => t is not SpryTextMesh).Select(text => new ColorTextMesh(text, Resting(text)))];

        Color Resting(Graphic part) => part.Owner != main ? part.Color : isChangeTheme ? part.Color = UpColor : UpColor;
    }

    public void OnChangeTheme() => SetColor(isChangeTheme: true);
    public void OnDown(SpryUIItem item) => TintAll(down: true);
    public void OnUp(SpryUIItem item) => TintAll(down: false);

    protected override void OnFirstFrame() => SetColor(isChangeTheme: false);

    protected override void OnEnabled()
    {
        item = Owner.Get<SpryUIItem>();
        item?.OnDown += OnDown;
        item?.OnUp += OnUp;
    }

    protected override void OnDisabled()
    {
        item?.OnDown -= OnDown;
        item?.OnUp -= OnUp;

        // This component no longer gets the event for the release.
        if (item is { IsDown: true })
            OnUp(item);
    }

    private void TintAll(bool down)
    {
        foreach (var (sprite, up) in sprySprites)
            Tint(sprite, up);

        foreach (var (text, up, upBottom) in spryTextMeshs)
        {
            Tint(text, up);
            var (from, to) = (text.color2, down ? downColor * upBottom : upBottom);
            if (text.useGradient)
                Tweens.Float(text, 0, 1, tweenDuration, share => text.color2 = Color.Lerp(from, to, share));
        }

        foreach (var (text, up) in textMeshs)
            Tint(text, up);

        void Tint(Graphic part, Color up)
        {
            Tweens.Kill(part);
            part.TweenColor(!down ? up : part.Owner == target ? downColor : downColor * up, tweenDuration);
        }
    }
}
