using Corvella.Promotion;
using Lexiglade.Net;
using Lexiglade.Rankings;
using Lexiglade.Shell;
using Lexiglade.Store;
using Q7RModule.Core;
using Q7RPlatform.Core;
using Q7RPlatform.Transferra;
using Tessel;

namespace Lexiglade.Accounts;

/// <summary>Invites the player to sign in, signs them in and out, and syncs the progress after a sign-in.</summary>
public sealed class DataSyncManager
{
    /// <summary>1 from a sign-in whose sync succeeded until the sign-out.</summary>
    public const string UsedKey = "UsedDataSync";

    /// <summary>After how many refreshes the home page invites to a sign-in: 1 or 2, and 0 for never.</summary>
    public const string InviteKey = "NeedInviteSync";

    private const string RecoverPoint = "datasynclogin";
    private const float SecondsWithoutInterstitials = 30;

    private readonly Retry retry = new(static () => Instance.SyncAgain());
    private Task repeatedSync = Task.CompletedTask;
    private bool isChoiceClosed, wasSignedIn;

    /// <summary>How many sign-ins and account deletions the player is waiting for.</summary>
    private int requests;

    public static DataSyncManager Instance => Run.State<DataSyncManager>();

    /// <summary>The player waits for a sign-in or an account deletion, which unlocks the screen when it ends.</summary>
    internal bool IsAwaited => requests > 0;

    public DataSync dataSync { get; } = new();

    private static MainPage? Home => TZLPageManager.Find<MainPage>();

    /// <summary>Invites the player to sign in if that is due. Called at a refresh of the home page.</summary>
    public static void InviteSync()
    {
        if (OrrinHelper.IsSocialLoggedIn || TZLPageManager.CurrentPage is MainPage { InputEnabled: false })
            return;

        switch (Preferences.Get(InviteKey, 0))
        {
            case 1:
                Preferences.Set(InviteKey, 0);
                TZLPopupManager.Show(nameof(SyncDataPopup), TZLPageManager.CurrentPage, _ => Preferences.Set(InviteKey, 0));
                break;
            case 2:
                Preferences.Set(InviteKey, 1);
                break;
        }
    }

    /// <inheritdoc cref="Connect"/>
    public void Login(LoginBridge.TYPE type, bool isInit = false, Action<bool>? callback = null) => Connect(type, isInit, callback);

    /// <summary>Signs the player in and syncs the progress.</summary>
    /// <param name="isInit">True if the game does this by itself. It then tries even while offline, and does not announce success.</param>
    /// <param name="callback">Gets true once the player is signed in and synced, or false. Not called while no sign-in is possible.</param>
    public void Connect(LoginBridge.TYPE type, bool isInit, Action<bool>? callback)
    {
        if (!isInit && Obstacle(type) is { } obstacle)
        {
            callback?.Invoke(false);
            TellFailure(obstacle).Forget();
            return;
        }

        ConnectOnceLoggedIn().Forget();

        async Task ConnectOnceLoggedIn()
        {
            await LogInAgain();
            SignIn(type, isInit, callback);
        }
    }

    public void SignOut()
    {
        // If this run began signed in, InviteSync is subscribed already. The home page unsubscribes it only once before its next popups.
        MainPage.OnRefreshCallback -= InviteSync;
        MainPage.OnRefreshCallback += InviteSync;
        WalletLedger.NoteSignOut();
        OrrinHelper.SocialLogout().Forget();
        Preferences.Set(UsedKey, 0);
        Home?.InitBySync(isBtnCheck: true);
        TZLPageManager.Change(nameof(MainPage));
    }

    /// <summary>
    /// Signs the player out. A player who has put off the choice between two copies is asked again first, because the next player's copy may
    /// soon replace this device's.
    /// </summary>
    internal async Task AskAndSignOut()
    {
        // A sync that is running asks by itself. Two syncs would ask twice.
        if (TransferraHelper.IsConflictUndecided && !Director.IsSyncPending && repeatedSync.IsCompleted)
        {
            using var request = Request();
            await TransferraHelper.SyncWithSocialLoginResult(LoginResult.Success, OrrinHelper.LoggedInType);
        }

        SignOut();
        Show(nameof(SyncResultPopup), SyncResultPopup.SignedOut);
    }

    /// <summary>
    /// Waits until the player may be asked which copy of the progress to keep. During a sign-in that is at once, and otherwise when
    /// nothing covers the home page.
    /// </summary>
    internal static Task WaitForTurn()
    {
        var own = Instance;
        return Wait.Until(() => own.IsAwaited ? !ScreenLock.IsLock : TZLPageManager.CurrentPage is MainPage { IsBare: true }).AsTask();
    }

    /// <summary>
    /// Waits until the login of the game's start has ended, and repeats it if it has failed. Then waits until no sync is running, because
    /// the player may change to another account next.
    /// </summary>
    internal static async Task LogInAgain()
    {
        using var request = Instance.Request();
        if (OrrinHelper.CurrentState is LoginState.Disconnected or LoginState.TryConnect)
        {
            ScreenLock.Lock(enableCurtain: true);
            await OrrinHelper.RetryInitAsync();
            await OrrinHelper.WaitReady();
            ScreenLock.Unlock();
        }

        await ScreenLock.During(Instance.repeatedSync);
        await Wait.Until(() => !Director.IsSyncPending && Instance.repeatedSync.IsCompleted);
    }

    /// <summary>Repeats a failed sync later, when nothing covers the home page. Does nothing if the player has closed the choice.</summary>
    internal void RepeatLater(SyncResult result)
    {
        if (result == SyncResult.Fail && OrrinHelper.IsReady && !isChoiceClosed)
        {
            wasSignedIn = OrrinHelper.IsSocialLoggedIn;
            retry.Begin();
        }

        isChoiceClosed = false;
    }

    /// <summary>Call this when the player has closed the choice between two copies. The sync then fails, but no failure is shown.</summary>
    internal void NoteChoiceClosed() => isChoiceClosed = true;

    private static SyncNetworkPopup.TRYAGAIN_TYPE? Obstacle(LoginBridge.TYPE type) =>
        !Run.Outside.IsReachable ? SyncNetworkPopup.TRYAGAIN_TYPE.INTERNET
        : type == LoginBridge.TYPE.APPLE && !OrrinHelper.IsCurrentPlatformSupported(type) ? SyncNetworkPopup.TRYAGAIN_TYPE.APPLE
        : null;

    private static void Show(string popup, object? param = null) => TZLPopupManager.Show(popup, TZLPageManager.CurrentPage, param);

    /// <summary>Shows why the sign-in failed. Waits for an earlier notice to close, because an open popup does not open again.</summary>
    private static async Task TellFailure(object reason)
    {
        await Wait.Until(() => TZLPopupManager.CurrentPopup is not SyncNetworkPopup);
        Show(nameof(SyncNetworkPopup), reason);
    }

    private void DataSyncCallback(SyncResult result, bool isInit, Action<bool>? callback)
    {
        // The player stays signed in even if the sync has failed.
        if (!isInit && !isChoiceClosed)
            Show(nameof(SyncResultPopup), result == SyncResult.Fail ? SyncResultPopup.SignedInOnly : SyncResultPopup.SignedIn);

        if (result == SyncResult.Success)
        {
            SyncSuccess();
            callback?.Invoke(true);
        }
        else if (result == SyncResult.Fail)
        {
            Debugger.Log("------------ ProcessConnect :: Sync Fail .. Logout");
            Home?.InitBySync(isBtnCheck: true);
            RepeatLater(result);
            callback?.Invoke(false);
        }
    }

    private static void SyncSuccess()
    {
        if (Preferences.Get(UsedKey, 0) == 0)
            Preferences.Set(UsedKey, 1);

        Debugger.Log("==== DSM :: SyncSuccess... Initializing ConnectInit...");
        Home?.InitBySync(isBtnCheck: false);
        MainPage.OnRefreshCallback -= InviteSync;
        Preferences.Set(InviteKey, 0);
        Home?.InitBySync(isBtnCheck: true);
        Sale.InitSaleOfferValue();
    }

    private async Task SyncAgain()
    {
        await Wait.Until(() => requests == 0 && OrrinHelper.CurrentState == LoginState.Connected
            && TZLPageManager.CurrentPage is MainPage { IsBare: true });

        // Do not ask a player who has signed out since, or the next player. The next start or sign-in syncs.
        if (wasSignedIn && !OrrinHelper.IsSocialLoggedIn)
            return;

        var sync = TransferraHelper.SyncUnnoticed();
        repeatedSync = sync;
        RepeatLater(await sync);
    }

    /// <summary>Forgets the name of the player who has signed out. The next one has or chooses a name of their own.</summary>
    private static void ForgetName()
    {
        using var oneSave = Preferences.SaveTogether();
        GildmoreRushManager.Instance.HaveEverSeenInputNamePopup = false;
        Preferences.Delete(SettingPopup.EventNameChangedKey);
        PlayerName.Forget();
    }

    private DisposeGuard Request() => new(() => requests++, () => requests--);

    private void SignIn(LoginBridge.TYPE type, bool isInit, Action<bool>? callback)
    {
        if (!OrrinHelper.IsReadyToSocialLogin)
        {
            ScreenLock.Unlock();
            Show(nameof(DisconnectedPopup));
            return;
        }

        Platform.SetRecoverPoint(RecoverPoint);
        ScreenLock.Lock(enableCurtain: true);
        Debugger.Log("DataSync ProcessConnect - Lock Start");
        ProcessLoginAndSync(type, isInit, callback).Forget();
    }

    private async Task ProcessLoginAndSync(LoginBridge.TYPE type, bool isInit, Action<bool>? callback)
    {
        Debugger.Log("====== Process Login and async");
        AdManager.Instance.SkipInterstitial(SecondsWithoutInterstitials);
        isChoiceClosed = false;

        using var request = isInit ? null : Request();
        SyncResult? synced = null;
        try
        {
            await TransferraHelper.UploadRest();
            string? lastAccount = OrrinHelper.UserId;
            var login = await OrrinHelper.SocialLogin(type);
            if (OrrinHelper.UserId != lastAccount && WalletLedger.HasNote(lastAccount))
                ForgetName();

            if (login is LoginResult.Success or LoginResult.SuccessWithResolveDuplicateLogin)
                synced = await TransferraHelper.SyncWithSocialLoginResult(login, type);
        }
        finally
        {
            // The sign-in sheet does not send the game to the background, so the player's return does not clear the recover point.
            Platform.ClearRecoverPoint(RecoverPoint);
            ScreenLock.Unlock();
        }

        if (synced is { } result)
        {
            DataSyncCallback(result, isInit, callback);
            return;
        }

        callback?.Invoke(false);
        if (!isChoiceClosed && !OrrinHelper.WasSignInCancelled)
            TellFailure(type).Forget();
    }
}
