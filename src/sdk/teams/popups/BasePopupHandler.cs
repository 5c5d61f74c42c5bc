using Lexiglade.Look;
using Lexiglade.Shell;
using Q7RModule.Core;
using Q7RModule.Quokka;
using Q7RModule.Utility;
using ScreenLock = Q7RModule.Core.ScreenLock;

namespace Q7RPlatform.Covey.UI;

/// <summary>The base of the team popups: their sound, their order, the veil behind them and the ways to close them.</summary>
public abstract class BasePopupHandler : PopupHandler
{
    private const int OrdersPerPopup = 1000;

    public Canvas? Canvas => field ??= Owner.GetBelow<Canvas>(includeInactive: true);

    public virtual bool UseBlocker => true;
    public virtual bool HandleClickOutside => false;
    public virtual bool AutoSetSortingOrder => true;
    public virtual bool CanEscape => !ScreenLock.IsAnyLock && PopupManager.CurrentPopup == this;

    /// <summary>Of one showing: cancelled when the popup begins to leave.</summary>
    public CancellationTokenSource? PopupCts { get; private set; }

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        TeamSounds.Popup();
        if (AutoSetSortingOrder)
        {
            int order = PopupManager.GetPopupStackCount() * OrdersPerPopup;
            Canvas?.Order = order;
            Owner.Get<SortingGroup>()?.Order = order + 1;
        }

        if (UseBlocker && Canvas is { } canvas)
            UIBlocker.Setup(Id, OnClickOutside, canvas.Layer ?? Stacking.Layer.Services, (canvas.Order ?? 0) - 1);
        PopupCts = new CancellationTokenSource();
    }

    public override void OnWillLeave()
    {
        base.OnWillLeave();
        PopupCts?.Cancel();
    }

    public override void OnDidLeave()
    {
        base.OnDidLeave();
        TeamSounds.Popup();
        UIBlocker.Hide(Id);
    }

    public virtual void OnClickOutside()
    {
        if (HandleClickOutside && CanEscape)
            PopupUtility.Close();
    }

    public virtual void HandleEscapeKey()
    {
        if (CanEscape)
            PopupUtility.Close();
    }

    public virtual void OnClickClose()
    {
        TeamSounds.Click();
        PopupUtility.Close();
    }

    public virtual void OnClickCloseReturnBool(bool b) => PopupUtility.Close(b);

    public override void OnEscape()
    {
        if (CanEscape)
            OnClickClose();
    }

    /// <summary>A sheet with a ribbon that swells as it opens. It has no veil of its own: the blocker is one.</summary>
    /// <inheritdoc cref="Kit.Popup"/>
    protected PopupPanel Window(float top, float bottom, string title, bool close = true, float margin = 84)
    {
        var form = Owner.Child("Form").Stretched();
        form.Add<ExtensibleSafeArea>();
        var panel = form.Popup(top, bottom, title, close: close, margin: margin);
        panel.Close?.OnClick(OnClickClose);
        Owner.Add(new CustomScaleAnimation(panel.Owner));
        return panel;
    }

    /// <summary>A popup that is destroyed while it is open must not leave its blocker over the game.</summary>
    protected override void OnDestroyed() => UIBlocker.Hide(Id);
}
