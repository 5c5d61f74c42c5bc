/*
 * Asks for the choice about ads through UmpHelper and stores the answer. ShowOptOutAdsSetting and
 * BeginCmp lock the screen and hand their form to Ask, which awaits the result and lets Take turn
 * it into stored flags. These flows do not go through FinishConsent, except where
 * ShowOptOutAdsSetting opens the game's own window.
 */
using Q7RModule.Core;
using Q7RPlatform.Core;
using Q7RPlatform.Ump;

namespace Q7RModule.CXConsent;

// The choice about ads, asked through the consent form. These flows leave the host in place.
public partial class CXConsentBehaviour
{
    /// <summary>Asks for the choice about ads, in the game's own window if there is no consent form. Always calls back.</summary>
    public async Task ShowOptOutAdsSetting(Action? callback)
    {
        if (!UmpHelper.UmpImplemented || Platform.IsKorea)
        {
            Enter(callback);
            ShowTargetingAds();
            return;
        }

        ScreenLock.Lock();
        try
        {
            await Ask(UmpHelper.ShowConsentAgain, nameof(ShowOptOutAdsSetting));
            // Ask logs an exception instead of passing it on, so the callback runs after a failed
            // form too.
            callback?.Invoke();
        }
        finally
        {
            ScreenLock.Unlock();
        }
    }

    public async Task BeginCmp()
    {
        if (!UmpHelper.UmpImplemented)
            return;

        ScreenLock.Lock();
        await Ask(UmpHelper.ShowConsent, nameof(BeginCmp));
        ScreenLock.Unlock();
    }

    private async Task Ask(Func<Task<UmpResult>> show, string flow)
    {
        try
        {
            Take(await show(), flow);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    private void Take(UmpResult result, string flow)
    {
        switch (result.status)
        {
            case UmpStatusType.Agreed:
                Platform.IsTargetingAdsAgreed = true;
                break;
            case UmpStatusType.Rejected:
                Platform.IsTargetingAdsAgreed = false;
                // Kept apart from the flag above: a later agreement sets IsTargetingAdsAgreed but
                // leaves this one, and CanShowATT stays false.
                IsGdprRejected = true;
                break;
            case UmpStatusType.NotRequired:
            // Obtained is expected only from BeginCmp. From ShowOptOutAdsSetting it fails the
            // condition and is logged as unsupported by the default case.
            case UmpStatusType.Obtained when flow == nameof(BeginCmp):
                Debugger.Log($"{flow} :: {result.status}");
                break;
            case UmpStatusType.NoInstance or UmpStatusType.UpdateError or UmpStatusType.ShowError:
                Debugger.Log($"{flow} :: {result.status} : {result.message}");
                break;
            default:
                Debugger.Log($"{flow} :: result type {result.status} is not supported type");
                break;
        }
    }
}
