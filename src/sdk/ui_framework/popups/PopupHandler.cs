namespace Q7RModule.Quokka;

/// <summary>The base of every popup that <see cref="PopupManager"/> opens.</summary>
public partial class PopupHandler : Component, IPopupHandler
{
    /// <summary>Always false: ask <see cref="PopupManager.IsChanging"/>.</summary>
    protected bool IsPlayingAnimation => false;

    protected IPopupAnimation? Animation => field ??= Owner.Get<IPopupAnimation>();

    /// <summary>The canvases and groups with an order of their own. A canvas without one is drawn with the canvas around it.</summary>
    private SortingObject[] SortingObjects => field ??=
    [
        .. Owner.GetAllBelow<Canvas>(includeInactive: true)
            .Where(canvas => canvas.Order != null || IsOutermost(canvas))
            .Select(canvas => new SortingObject(canvas)),
        .. Owner.GetAllBelow<SortingGroup>(includeInactive: true).Select(group => new SortingObject(group)),
    ];

    public virtual void Show() => Owner.Active = true;
    public virtual void Hide() => Owner.Active = false;
    public virtual string GetName() => Name;
    public virtual bool IsActivePopup() => IsRunning;

    public virtual int GetSortingOrder() => SortingObjects.Select(each => each.GetSortingOrder()).Append(0).Max();

    public virtual void AddSortingOrder(int offset)
    {
        foreach (var each in SortingObjects)
            each.AddSortingOrder(offset);
    }

    public virtual void ResetSortingOrder()
    {
        foreach (var each in SortingObjects)
            each.AddSortingOrder(0);
    }

    public virtual IPopupAnimation? GetAnimation() => Animation;

    public virtual void OnWillEnter(object? param) { }
    public virtual void OnDidEnter(object? param) { }
    public virtual void OnWillLeave() { }
    public virtual void OnDidLeave() { }

    /// <summary>Called for Escape while this popup is on top. Nothing else gets the key, even if this method does nothing.</summary>
    public virtual void OnEscape() { }

    internal void SetSortingLayer(int layer)
    {
        foreach (var each in SortingObjects)
            each.SetLayer(layer);
    }

    private bool IsOutermost(Canvas canvas) => canvas.Owner.Parent?.GetAbove<Canvas>()?.Owner.IsWithin(Owner) != true;

    private sealed class SortingObject(Func<int> getOrder, Action<int> setOrder, Action<int> setLayer)
    {
        private readonly int initialValue = getOrder();

        public SortingObject(Canvas canvas) : this(() => canvas.Order ?? 0, to => canvas.Order = to, to => canvas.Layer = to) { }
        public SortingObject(SortingGroup group) : this(() => group.Order, to => group.Order = to, to => group.Layer = to) { }

        public int GetSortingOrder() => getOrder();
        public void AddSortingOrder(int offset) => setOrder(initialValue + offset);
        public void SetLayer(int layer) => setLayer(layer);
    }
}
