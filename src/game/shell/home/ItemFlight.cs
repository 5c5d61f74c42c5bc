using Lexiglade.Look;

namespace Lexiglade.Shell;

/// <summary>Lets the items that a popup has paid fly into the play button, which wobbles and then glows.</summary>
internal sealed class ItemFlight
{
    private const int MostItems = 4;
    private const double FliesIn = .7;

    /// <summary>The scales of the button, one after the other.</summary>
    private static readonly Vector2[] Wobble =
        [new(1.04f, .96f), new(.96f, 1.04f), new(1.025f, .975f), new(.975f, 1.025f), new(1.01f, .99f), new(.99f, 1.01f), Vector2.One];

    private readonly Image[] itemSprites;
    private readonly SceneObject button, glow;

    /// <param name="layer">The layer for the flying icons, which lie in front of its present children.</param>
    /// <param name="glow">Shown when the items have reached the button.</param>
    public ItemFlight(SceneObject layer, SceneObject button, SceneObject glow)
    {
        (this.button, this.glow) = (button, glow);
        itemSprites = [.. Enumerable.Range(0, MostItems).Select(_ => layer.Child("Item").Hidden().Add<Image>())];
    }

    public bool IsUnderWay { get; private set; }

    /// <param name="names">The items' sprites.</param>
    /// <param name="popup">The closed popup. Each item begins where the popup has shown it.</param>
    public IEnumerator<Wait> Play(IReadOnlyList<string> names, SceneObject popup)
    {
        var icons = itemSprites[..Math.Min(names.Count, MostItems)];
        IsUnderWay = true;
        try
        {
            var shown = popup.GetAllBelow<Image>().ToList();
            foreach (var (i, icon) in icons.Index())
            {
                icon.Sprite = SpriteManager.Instance.GetSprite(names[i]);
                icon.SetNativeSize();
                icon.At(0, 90).Scaled(1).Owner.Active = true;
                int same = shown.FindIndex(image => image.Sprite == icon.Sprite);
                if (same < 0)
                    continue;

                (icon.Owner.Position, icon.Owner.Size) = (shown[same].Owner.Position, shown[same].Owner.Size);
                shown.RemoveAt(same);
            }

            yield return Fly(icons, FliesIn);
            yield return Swallow();
        }
        finally
        {
            HideItems();
            IsUnderWay = false;
        }
    }

    private Sequence Fly(Image[] icons, double seconds)
    {
        var mouth = button.Position.XY() + new Vector2(0, .65f);
        var flight = new Sequence();
        foreach (var icon in icons)
        {
            flight.Insert(0, icon.Owner.TweenPosition(mouth, seconds, Space.World).Ease(Ease.InBack));
            flight.Insert(0, icon.Owner.TweenScale(.6f, seconds).Ease(Ease.InBack));
        }

        return flight;
    }

    private Sequence Swallow()
    {
        var wobble = new Sequence(button).Id("GetItem");
        foreach (var scale in Wobble)
            wobble.Append(button.TweenScale(scale, .075));

        return wobble.Call(.05, () =>
        {
            HideItems();
            glow.Active = true;
        });
    }

    private void HideItems()
    {
        foreach (var icon in itemSprites)
            icon.Hidden();
    }
}
