namespace Tessel;

/// <summary>The snapping scroller, under the page framework's names.</summary>
public sealed class TZLHorizontalScrollRectSnap : Q7RModule.HorizontalScrollRectSnap
{
    public override ChangeItemEvent OnChangeItem { get; } = new();

    public new ITEM_INDICATOR_ALIGN ItemIndicatorAlign
    {
        get => (ITEM_INDICATOR_ALIGN)base.ItemIndicatorAlign;
        set => base.ItemIndicatorAlign = (Q7RModule.ITEM_INDICATOR_ALIGN)value;
    }
}
