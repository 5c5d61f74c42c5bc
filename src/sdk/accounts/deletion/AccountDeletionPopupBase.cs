namespace Q7RModule.CXConsent;

/// <summary>A part of the deletion wizard. While it is shown it stands on the stack that the back key works through.</summary>
public abstract class AccountDeletionPopupBase : Component, ICancelablePopup
{
    public abstract void Cancel();

    protected override void OnEnabled() => AccountDeletionHelper.AddCancelablePopup(this);
    protected override void OnDisabled() => AccountDeletionHelper.RemoveCancelablePopup(this);
}
