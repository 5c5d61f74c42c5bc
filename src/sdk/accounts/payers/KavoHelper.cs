using Lexiglade.Accounts;
using Q7RPlatform.Core;
using Q7RPlatform.Transferra;
using Q7VXConfig;

namespace Q7RPlatform.Kavo;

/// <summary>Reports each purchase to the account's record on the server, and tells the help desk whether the player pays.</summary>
/// <remarks>A report that cannot be sent is logged and dropped.</remarks>
public static class KavoHelper
{
    private const string PayerKey = "kavo_pu", NoSocialId = "empty";

    private sealed class State
    {
        public bool IsReady;
        public string? RepoId;
    }

    /// <summary>True once it is certain which account this is: after the login, and after the cloud sync if there is one.</summary>
    public static bool IsReady
    {
        get => Own.IsReady;
        private set
        {
            Debugger.Log($"KavoHelper :: IsReady set : {value}");
            Own.IsReady = value;
            if (value)
                SetPuToHelpMetaData();
        }
    }

    public static string RepoId => Own.RepoId ??= NativeInterface.GetBundleIdentifier().Split('.')[^1];

    private static State Own => Run.State<State>();
    private static LoginBridge? Bridge => OrrinHelper.IsSocialLoggedIn ? OrrinHelper.GetLoginBridge(OrrinHelper.LoggedInType) : null;

    public static void AfterAssembliesLoaded()
    {
        Debugger.Log("KavoHelper :: AfterAssembliesLoaded");
        OrrinHelper.OnCompleteInit += OnCompleteInitOrrin;
        TransferraHelper.OnCompleteDataSync += OnCompleteDataSync;
        OrrinHelper.OnCompleteSocialLogin += OnCompleteOrrinSocialLogin;
    }

    /// <summary>Returns false without an address, without a session, or if the wait takes too long.</summary>
    public static async Task<bool> WaitUntilReady() => !string.IsNullOrEmpty(KavoConfig.Url)
        && await ReadyWait.Until(() => IsReady, "Kavo :: WaitUntilReady", "Kavo :: WaitUnitlReady", endsWithLock: false)
        && OrrinHelper.IsReady;

    /// <summary>The account's own record, and those of the accounts that were signed in under the same name.</summary>
    public static async Task<KavoData[]?> GetRawData()
    {
        if (!await IsReadyFor(nameof(GetData)))
            return null;

        string socialId = Bridge?.UniqueId is { Length: > 0 } id ? id : NoSocialId;
        var reply = await Backend.Read(OrrinHelper.SessionKey, new ReadRequest(RepoId, socialId));
        return reply is { result: ResponseMessages.Success, user: { } records } ? [.. records.OfType<KavoData>()] : null;
    }

    public static async Task<KavoData?> GetData() => await GetRawData() is { } records ? MergeRawData(records) : null;

    /// <summary>The totals over all apps, for a player who is signed in.</summary>
    public static async Task<Dictionary<string, float>?> GetGlobalData()
    {
        if (!await IsReadyFor(nameof(GetGlobalData)) || BridgeFor(nameof(GetGlobalData)) is not { } bridge)
            return null;

        var reply = await Backend.ReadAll(OrrinHelper.SessionKey, new ReadAllRequest(bridge.UniqueId));
        return reply?.result == ResponseMessages.Success ? reply.response : null;
    }

    /// <summary>The player's own record with the sums of all. Null if the player's is not among them.</summary>
    public static KavoData? MergeRawData(KavoData[] records)
    {
        if (Array.Find(records, record => record.userId == OrrinHelper.UserId) is not { } own)
        {
            Debugger.Log("Kavo :: MergeRawData : could not found my data");
            return null;
        }

        return records.Aggregate(own with { repoId = RepoId, isRich = false, purchaseCount = 0, purchaseSum = 0 }, (all, next) => all with
        {
            isRich = all.isRich || next.isRich,
            purchaseCount = all.purchaseCount + next.purchaseCount,
            purchaseSum = all.purchaseSum + next.purchaseSum,
        });
    }

    public static void UpdateSocial() => SendSocialId().Forget();
    public static void UpdatePurchase(string itemId, string price) => SendPurchase(itemId, price).Forget();
    public static void SetPuToHelpMetaData() => AskWhetherPaying().Forget();

    private static void OnCompleteInitOrrin(LoginResult result, LoginBridge.TYPE type)
    {
        Debugger.Log("KavoHelper :: OnCompleteInitOrrin");
        if (!TransferraHelper.IsAllowedDataSync)
            IsReady = true;
    }

    private static void OnCompleteDataSync(SyncResult result, ResolveDataConflictResult conflict)
    {
        Debugger.Log("KavoHelper :: OnCompleteDataSync");
        if (result == SyncResult.Success && conflict != ResolveDataConflictResult.Error)
            IsReady = true;
        else
            Debugger.Log($"KavoHelper :: OnCompleteDataSync : {result}, {conflict}");
    }

    private static void OnCompleteOrrinSocialLogin(LoginResult result, LoginBridge.TYPE type)
    {
        Debugger.Log("KavoHelper :: OnCompleteOrrinSocialLogin");
        if (result is LoginResult.Success or LoginResult.SuccessWithResolveDuplicateLogin)
            UpdateSocial();
    }

    private static async Task SendSocialId()
    {
        Debugger.Log("KavoHelper :: UpdateSocial");
        if (!await IsReadyFor(nameof(UpdateSocial)) || BridgeFor(nameof(UpdateSocial)) is not { } bridge)
            return;

        var reply = await Backend.UpdateSocial(OrrinHelper.SessionKey, new UpdateSocialRequest(RepoId, bridge.UniqueId));
        LogRefusal(nameof(UpdateSocial), reply?.result, reply?.reason);
    }

    private static async Task SendPurchase(string itemId, string price)
    {
        Help.SetCustomMetaData(PayerKey, "true");

        // Save first: after a kill the store delivers an unsaved purchase again, which would then count twice.
        await Preferences.WaitSaved();
        if (!await IsReadyFor(nameof(UpdatePurchase)))
            return;

        var reply = await Backend.UpdatePurchase(OrrinHelper.SessionKey, new UpdatePurchaseRequest(RepoId, itemId, price));
        LogRefusal(nameof(UpdatePurchase), reply?.result, reply?.reason);
    }

    private static async Task AskWhetherPaying()
    {
        Debugger.Log("KavoHelper :: SetPuToHelpMetaData");
        bool pays = false;
        if (!OrrinHelper.IsSocialLoggedIn)
        {
            pays = await GetData() is { purchaseCount: > 0 };
        }
        else if (await GetGlobalData() is { } totals && totals.TryGetValue("purchaseCount", out float count))
        {
            pays = float.IsFinite(count) && count >= 1;
            Debugger.Log($"KavoHelper :: SetPuToHelpMetaData :: has purchaseCount : isPU ? : {pays}");
        }

        Help.SetCustomMetaData(PayerKey, pays ? "true" : "false");
    }

    private static async Task<bool> IsReadyFor(string operation)
    {
        bool isReady = await WaitUntilReady();
        if (!isReady)
            LogFailure(operation, "IsReady is false");

        return isReady;
    }

    private static LoginBridge? BridgeFor(string operation)
    {
        if (Bridge == null)
            LogFailure(operation, OrrinHelper.IsSocialLoggedIn ? "bridge is null" : "IsSocialLoggedIn is false");

        return Bridge;
    }

    private static void LogRefusal(string operation, string? result, string? reason)
    {
        if (result != ResponseMessages.Success)
            LogFailure(operation, $"response result is not success. reason : {reason ?? "null response"}");
    }

    private static void LogFailure(string operation, string why) => Debugger.Log($"KavoHelper :: {operation} Fail. {why}");
}
