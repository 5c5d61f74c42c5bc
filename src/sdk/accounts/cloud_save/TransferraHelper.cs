using System.Diagnostics.CodeAnalysis;
using Lexiglade.Accounts;
using Q7RPlatform.Core;
using Q7VXConfig;

namespace Q7RPlatform.Transferra;

/// <summary>The cloud save: it compares the device's data sets with the server's after a login, and uploads what changes.</summary>
/// <remarks>The game supplies a converter for each data set, and a resolver that chooses between two copies.</remarks>
public static partial class TransferraHelper
{
    private const string None = "NONE";
    private const string DeviceIdKey = "DSH_DEVICE_ID";
    private const string StampKey = "TRANSFERRA_LAST_UPDATED_AT";
    private const string AlwaysSyncKey = "TRANSFERRA_USE_ALWAYS_SYNC";
    private const string UndecidedKey = "TRANSFERRA_CONFLICT_UNDECIDED";
    private const string NotAllowedLine = "TransferraHelper :: if you want sync, you'll need a social login";

    private sealed class State
    {
        public readonly OrderedDictionary<string, DataConverterBase> Converters = [];
        public readonly Multicast<Action> SyncSucceeded = new();
        public readonly Multicast<Action<UploadFailReason>> UploadFailed = new();
        public readonly Multicast<Action<SyncResult, ResolveDataConflictResult>> SyncEnded = new();
        public IDataConflictResolver? Resolver;
        public bool IsSyncInitialized, HasUploadFailed;

        /// <summary>The stamp of the cloud's copy when this run last read or wrote it.</summary>
        public string? CloudStamp;

        /// <summary>The other account's copy, from the player's choice until this device has changed over to that account.</summary>
        public (Dictionary<string, DataObjectBase> Data, string? Stamp)? HeldServerData;

        public ResolveDuplicateLoginResult DuplicateLoginResult = ResolveDuplicateLoginResult.Error;
    }

    public static event Action OnSuccessDataSync
    {
        add => Own.SyncSucceeded.Add(value);
        remove => Own.SyncSucceeded.Remove(value);
    }

    public static event Action<UploadFailReason> OnFailUploadData
    {
        add => Own.UploadFailed.Add(value);
        remove => Own.UploadFailed.Remove(value);
    }

    public static event Action<SyncResult, ResolveDataConflictResult> OnCompleteDataSync
    {
        add => Own.SyncEnded.Add(value);
        remove => Own.SyncEnded.Remove(value);
    }

    public static string DeviceId => Preferences.Get(DeviceIdKey, None);

    /// <summary>The service's stamp of the cloud data that this device last wrote or took.</summary>
    public static string LastUpdatedAt => Preferences.Get(StampKey, None);

    /// <summary>A device that has synced once keeps syncing, also after a sign-out.</summary>
    public static bool UseAlwaysSync { get => PlayerPrefsUtil.GetBool(AlwaysSyncKey); private set => SaveFlag(AlwaysSyncKey, value); }

    /// <summary>True while the two copies differ and neither has replaced the other. Holds back uploads, also in later runs.</summary>
    public static bool IsConflictUndecided { get => PlayerPrefsUtil.GetBool(UndecidedKey); private set => SaveFlag(UndecidedKey, value); }

    /// <summary>True once an allowed sync has ended, successfully or not. Uploads wait for it.</summary>
    public static bool IsSyncInitialized => Own.IsSyncInitialized;

    public static bool IsAllowedDataSync => UseAlwaysSync || TransferraConfig.UseAnonymousSync || OrrinHelper.IsSocialLoggedIn;

    public static bool IsReadyToSync
    {
        get
        {
            if (!OrrinHelper.IsReady)
                return false;

            var late = Own.Converters.Values.FirstOrDefault(converter => !converter.IsReadyToSync);
            if (late != null)
                Debugger.Log($"Transferra :: {late.Key} is false");

            return late == null;
        }
    }

    private static bool IsCopyChosen => !IsConflictUndecided && LastUpdatedAt != None;
    private static State Own => Run.State<State>();

    public static void Init()
    {
        // The rest of a damaged store must not overwrite the cloud's copy before the player has chosen, in this run or a later one.
        if (Preferences.Condition == StoreCondition.Lost)
        {
            OwnStamps.Forget();
            SetLastUpdatedAt(null);
        }

        if (DeviceId == None)
        {
            Preferences.Set(DeviceIdKey, $"{Run.Random.NewGuid()}_DEVICEID");
            Preferences.Save();
        }

        OrrinHelper.OnCompleteResolveDuplicateLogin += NoteDuplicateLogin;
    }

    /// <exception cref="ArgumentException">Another converter has the same key.</exception>
    [ReceiveInterfaceMethod(ReceiveInterfaceLoadType.AfterCodeLoad)]
    public static void AddDataConverter(DataConverterBase? dataConverter)
    {
        if (IsGiven(dataConverter, "AddDataConverter dataConverter"))
            Own.Converters.Add(dataConverter.Key, dataConverter);
    }

    [ReceiveInterfaceMethod(ReceiveInterfaceLoadType.AfterCodeLoad)]
    public static void SetDataConflictResolver(IDataConflictResolver? resolver)
    {
        IsGiven(resolver, "SetDataConflictResolver resolver");
        Own.Resolver = resolver;
    }

    public static Task<bool> WaitUntilReadyToSync() =>
        ReadyWait.Until(() => IsReadyToSync, "Transfera :: WaitUntilReadyToSync", "Transferra :: WaitUnitlReadyToSync");

    public static async Task<bool> WaitUntilReadyToResolveConflict() =>
        IsGiven(Own.Resolver, "WaitUntilReadyToResolveConflict dataConflictResolver") && await ReadyWait.Until(
            () => Own.Resolver.IsReadyToResolve, "Transfera :: WaitUntilReadyToResolveConflict", "Transferra :: WaitUnitlReadyToResolve");

    /// <summary>Stores the stamp of a reply. If it has none, the next sync compares the copies.</summary>
    private static void SetLastUpdatedAt(string? stamp)
    {
        Debugger.Log($"--------- Transferra :: set LastUpdatedAt : {stamp}");
        OwnStamps.KeepSeriesOf(stamp);
        Own.CloudStamp = stamp;
        Preferences.Set(StampKey, string.IsNullOrEmpty(stamp) ? None : stamp);
        Preferences.Save();
    }

    /// <summary>Holds back all uploads until one of the two copies has replaced the other.</summary>
    /// <param name="replaced">The stamp of the cloud's copy if the player has chosen the device's. It is not asked about again.</param>
    private static void BeginConflict(string? replaced = null)
    {
        using var together = Preferences.SaveTogether();
        OwnStamps.Forget(replaced);
        IsConflictUndecided = true;
    }

    /// <summary>Returns the stamp for an upload, once it is saved with the progress. Null if nothing can be saved.</summary>
    private static async Task<string?> SaveWithStamp()
    {
        string stamp = OwnStamps.Next();
        return await Preferences.TrySave() ? stamp : null;
    }

    private static void SaveFlag(string key, bool value)
    {
        PlayerPrefsUtil.SetBool(key, value);
        Preferences.Save();
    }

    private static bool IsGiven([NotNullWhen(true)] object? value, string what)
    {
        Debugger.Assert(value != null, $"TransferraHelper.{what} is null");
        return value != null;
    }

    /// <summary>Returns whether there is a reply. A lost connection is no fault of the program, so it only logs a warning.</summary>
    private static bool HasArrived([NotNullWhen(true)] object? reply, string complaint)
    {
        if (reply == null)
            Debugger.Warning(complaint);

        return reply != null;
    }

    private static void ExpectText(string? text, string what) =>
        Debugger.Assert(!string.IsNullOrEmpty(text), $"TransferraHelper.{what} is null or empty");
}
