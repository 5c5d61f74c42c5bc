namespace Q7RModule.CXConsent;

/// <summary>A part of the deletion wizard. The back key closes the parts that are shown, the newest first.</summary>
public abstract class AccountDeletionPopupBase : Component, ICancelablePopup
{
    public abstract void Cancel();

    protected override void OnEnabled() => AccountDeletionHelper.AddCancelablePopup(this);
    protected override void OnDisabled() => AccountDeletionHelper.RemoveCancelablePopup(this);
}
