namespace Q7RModule;

// The row of icons that marks the current item.
public partial class HorizontalScrollRectSnap
{
    private readonly List<Image> icons = [];

    /// <summary>The names of the sprites for the current item and for the others.</summary>
    public string? ActiveIcon { get; set; }

    public string? DeactiveIcon { get; set; }
    public ITEM_INDICATOR_ALIGN ItemIndicatorAlign { get; set => ChangeIndicator(ref field, value); }

    /// <summary>More room between two icons. The row's start does not allow for it, so the row grows to the right.</summary>
    public float IndicatorInterval { get; set => ChangeIndicator(ref field, value); }

    /// <summary>Moves the row towards its edge.</summary>
    public float IndicatorOffset { get; set => ChangeIndicator(ref field, value); }

    public SceneObject IndicatorParent => field ??= Owner.Child("Indicator");

    public void RefreshIndicator()
    {
        IndicatorParent.Active = ItemIndicatorAlign != ITEM_INDICATOR_ALIGN.DISABLE;
        if (!IndicatorParent.Active)
            return;

        icons.ForEach(icon => icon.Owner.Active = false);
        if (items.Count == 0)
            return;

        var row = items.ConvertAll(_ => GetIcon().Owner);
        var (size, isAbove) = (row[0].Size, ItemIndicatorAlign == ITEM_INDICATOR_ALIGN.TOP);
        IndicatorParent.Anchored(isAbove ? Anchors.Top : Anchors.Bottom).At(0, (isAbove ? -1 : 1) * (size.Y / 2 - IndicatorOffset));
        foreach (var (i, icon) in row.Index())
            icon.At((size.X + IndicatorInterval) * i - (row.Count - 1) * size.X / 2, 0);

        UpdateIndicator();
    }

    public void UpdateIndicator()
    {
        foreach (var (i, icon) in icons.Take(items.Count).Index())
            icon.Sprite = i == lastIndex ? ActiveIcon : DeactiveIcon;
    }

    /// <summary>Shows an icon that was hidden, or else a new one.</summary>
    public Image GetIcon()
    {
        if (icons.Find(each => !each.Owner.Active) is not { } icon)
            icons.Add(icon = IndicatorParent.Child("Icon").Add<Image>());

        icon.Sprite = DeactiveIcon;
        icon.SetNativeSize();
        icon.Owner.Active = true;
        return icon;
    }

    private void ChangeIndicator<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;

        setting = value;
        if (Owner.Exists())
            RefreshIndicator();
    }
}
