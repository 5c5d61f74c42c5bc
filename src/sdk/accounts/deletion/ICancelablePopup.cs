namespace Q7RModule.CXConsent;

/// <summary>A popup that the back key can close.</summary>
public interface ICancelablePopup
{
    void Cancel();
}
