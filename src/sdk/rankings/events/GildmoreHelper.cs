using Lexiglade.Accounts;
using Q7RPlatform.Transferra;
using Q7VXConfig;
using Environment = Q7VXConfig.Environment;

namespace Q7RPlatform.Gildmore;

/// <summary>Gives access to the timed ranking events: the kinds in the game, and the client, which starts at its first use.</summary>
public static class GildmoreHelper
{
    private const string DeviceIdKey = "DSH_DEVICE_ID", NoDeviceId = "NONE";

    private sealed class State
    {
        public readonly OrderedDictionary<string, IGildmoreUser> Users = [];
        public readonly Dictionary<Environment, GildmoreHelperImpl> Instances = [];
        public GildmoreHelperImpl? Instance;
    }

    public static GildmoreHelperImpl Instance => Own.Instance ?? PrepareInstances();

    /// <summary>In the order of their registration.</summary>
    public static IReadOnlyDictionary<string, IGildmoreUser> GildmoreUsers => Own.Users;

    /// <summary>The same id as <see cref="TransferraHelper.DeviceId"/>.</summary>
    public static string DeviceId
    {
        get => Preferences.Get(DeviceIdKey, NoDeviceId);
        private set
        {
            Preferences.Set(DeviceIdKey, value);
            Preferences.Save();
        }
    }

    private static State Own => Run.State<State>();

    /// <exception cref="ArgumentException">Another kind has the same key.</exception>
    [ReceiveInterfaceMethod(ReceiveInterfaceLoadType.AfterCodeLoad)]
    public static void SetGildmoreUser(IGildmoreUser? user)
    {
        Debugger.Assert(user != null, "Gildmore :: GildmoreHelper :: SetGildmoreUser : user is null !");
        if (user != null)
            Own.Users.Add(user.Key, user);
    }

    public static IGildmoreUser? GetGildmoreUser(string key)
    {
        if (!Own.Users.TryGetValue(key, out var user))
            Debugger.Error($"GildmoreHelper.GetGildmoreUser fail !! not contains key : {key}");

        return user;
    }

    public static void SetOrrinCallback()
    {
        OrrinHelper.OnCompleteInit += OnCompleteInitOrrin;
        OrrinHelper.OnCompleteSocialLogin += OnCompleteOrrinSocialLogin;
    }

    private static void OnCompleteInitOrrin(LoginResult result, LoginBridge.TYPE type)
    {
        if (GildmoreConfig.UsePreInit && Own.Instance == null)
            PrepareInstances();

        // A start before the login has failed, so repeat it now.
        Own.Instance?.Hurry();
    }

    private static void OnCompleteOrrinSocialLogin(LoginResult result, LoginBridge.TYPE type)
    {
        if (result is not (LoginResult.Success or LoginResult.SuccessWithResolveDuplicateLogin))
            return;

        foreach (var client in Own.Instances.Values)
            client.UpdateAll().Forget();
    }

    private static void PrepareDeviceId()
    {
        if (DeviceId == NoDeviceId)
            DeviceId = $"{Run.Random.NewGuid()}_DEVICEID";
    }

    // Set Instance before Init, because the rankings read Instance while the client starts.
    private static GildmoreHelperImpl PrepareInstances()
    {
        PrepareDeviceId();
        var environment = ConfigManager.TargetEnvironment;
        var client = Own.Instance = Own.Instances[environment] = new GildmoreHelperImpl(environment);
        client.Init();
        return client;
    }
}
