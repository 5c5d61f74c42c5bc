using Lexiglade.Look;
using Q7RModule.Quokka;

namespace Q7RPlatform.Covey.UI;

/// <summary>The base class of the team popups, with their dark veil and cross. Cancels a token when the popup closes.</summary>
public abstract class BasePopupHandler : BlockingPopupHandler
{
    /// <summary>Created when the popup opens, and cancelled when it starts to close.</summary>
    public CancellationTokenSource? PopupCts { get; private set; }

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        PopupCts = new CancellationTokenSource();
    }

    public override void OnWillLeave()
    {
        base.OnWillLeave();
        PopupCts?.Cancel();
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

    /// <summary>Adds a sheet with a ribbon, which grows a little as it opens. It has no veil, because the press blocker has one.</summary>
    /// <inheritdoc cref="Kit.Popup"/>
    protected PopupPanel Window(float top, float bottom, string title, bool close = true, float margin = 84)
    {
        var panel = Owner.Form().Popup(top, bottom, title, close: close, margin: margin);
        panel.Close?.OnClick(OnClickClose);
        Owner.Add(new CustomScaleAnimation(panel.Owner));
        return panel;
    }

    protected override void Block(int layer, int order) => UIBlocker.Setup(Id, OnClickOutside, layer, order);
    protected override void Unblock() => UIBlocker.Hide(Id);
    protected override void CloseTop() => PopupUtility.Close();
}
