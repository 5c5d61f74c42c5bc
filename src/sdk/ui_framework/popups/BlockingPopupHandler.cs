using Lexiglade.Shell;
using Q7RModule.Core;
using Q7RModule.CXSound;

namespace Q7RModule.Quokka;

/// <summary>
/// Base class of the game's popups on <see cref="PopupManager"/>'s stack and of the team popups. Adds a sound and a blocker behind.
/// </summary>
public abstract class BlockingPopupHandler : PopupHandler
{
    private const int OrdersPerPopup = 1000;
    private const string PopupSound = "covey_popup";

    public Canvas? Canvas => field.Exists() ? field : field = Owner.GetBelow<Canvas>(includeInactive: true);

    public virtual bool UseBlocker => true;

    /// <summary>A press outside closes the popup.</summary>
    public virtual bool HandleClickOutside => false;

    public virtual bool AutoSetSortingOrder => true;
    public virtual bool CanEscape => !ScreenLock.IsAnyLock && PopupManager.CurrentPopup == this;

    /// <summary>The number that is added to the drawing order of each popup.</summary>
    protected virtual int GroundOrder => 0;

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        CXSoundHelper.Play(PopupSound);
        if (AutoSetSortingOrder)
        {
            int order = GroundOrder + PopupManager.GetPopupStackCount() * OrdersPerPopup;
            Canvas?.Order = order;
            Owner.Get<SortingGroup>()?.Order = order + 1;
        }

        if (UseBlocker && Canvas is { } canvas)
            Block(canvas.Layer ?? Stacking.Layer.Services, (canvas.Order ?? 0) - 1);
    }

    public override void OnDidLeave()
    {
        base.OnDidLeave();
        CXSoundHelper.Play(PopupSound);
        Unblock();
    }

    public virtual void OnClickOutside()
    {
        if (HandleClickOutside && CanEscape)
            CloseTop();
    }

    public virtual void HandleEscapeKey()
    {
        if (CanEscape)
            CloseTop();
    }

    /// <summary>Lays a blocker behind the popup that calls <see cref="OnClickOutside"/>.</summary>
    protected abstract void Block(int layer, int order);

    protected abstract void Unblock();

    /// <summary>Closes the top popup, which is this one, without a result.</summary>
    protected abstract void CloseTop();

    /// <summary>A popup that is destroyed while it is open must not leave its blocker over the game.</summary>
    protected override void OnDestroyed() => Unblock();
}
