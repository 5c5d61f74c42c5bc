namespace Q7RModule.Quokka;

/// <summary>A request to open a popup, with the requests that wait until it closes.</summary>
public sealed class PopupItem(IPopupHandler popup, object? param, Action<object?>? closeCallback)
{
    public IPopupHandler popup { get; } = popup;
    public object? param { get; } = param;
    public Action<object?>? closeCallback { get; } = closeCallback;
    public PopupItem? nextPopupItem { get; private set; }

    internal int Layer { get; set; }

    /// <summary>The request itself, and then all that wait behind it.</summary>
    internal IEnumerable<PopupItem> Chain
    {
        get
        {
            for (var item = this; item != null; item = item.nextPopupItem)
                yield return item;
        }
    }

    public void QueuePopup(PopupItem item) => Chain.Last().nextPopupItem = item;

    /// <summary>Ends this request and all behind it. A callback that throws is logged, and the others are still called.</summary>
    public void CallCloseCallback(object? param)
    {
        foreach (var item in Chain)
            Log.Guard(item.closeCallback, param);
    }
}
