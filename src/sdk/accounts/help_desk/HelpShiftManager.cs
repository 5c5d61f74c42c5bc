/*
 * Links the game's help calls, push messages and tokens to HelpDesk. The constructor attaches the
 * handlers, and Initialize later publishes the instance and installs the help desk on Android and
 * iOS. Until then, metadata is queued in the run's state and a push token is held in a field, so
 * neither is lost by coming early. Both screens open through Show, which refreshes the metadata
 * first.
 */
using Lexiglade.Device;
using Q7RPlatform;
using Q7RPlatform.Core;

namespace Lexiglade.Accounts;

/// <summary>Connects <see cref="Help"/> to the device's help desk, and keeps the data that is sent with each of its screens.</summary>
[SendInterface(typeof(IModuleContext))]
public sealed class HelpShiftManager : IModuleContext
{
    private const string Line = "q7rplatform.helpshift :: ", RecoverPoint = "helpshift", MetaDataKey = "customMetadata";

    private sealed class State
    {
        public HelpShiftManager? Instance;
        public Action? SetCustomMetaDataAfterInit;
    }

    private readonly Dictionary<string, string> customMetaData = [];
    private bool hasHelpDesk;
    private string? receivedToken;

    public HelpShiftManager()
    {
        FirebaseInitializer.OnTokenReceived += OnTokenReceived;
        FirebaseInitializer.OnMessageReceived += OnMessageReceived;
        // The instance is looked up at the time of the call, so a request to open help before
        // Initialize does nothing.
        Help.OnShowHelp = () => Instance?.ShowHelp();
        Help.OnShowContact = () => Instance?.ShowContact();
        Help.OnSetCustomMetaData = SetCustomMetaDataWithInitSafety;
        HSEventsListener.OnUnreadMessageCountReceived += OnUnreadMessageCountReceived;
    }

    /// <summary>Null until the platform has started the module.</summary>
    public static HelpShiftManager? Instance { get => Own.Instance; set => Own.Instance = value; }

    public string UnreadMessageCount { get; set; } = "0";

    private static State Own => Run.State<State>();

    public static void SetCustomMetaDataWithInitSafety(string metaKey, string metaValue)
    {
        // Before Initialize, the entry is queued as a closure. The queue runs in the order of
        // adding, so the last value for a key wins.
        if (Instance is { } manager)
            manager.SetCustomMetaData(metaKey, metaValue);
        else
            Own.SetCustomMetaDataAfterInit += () => Instance!.SetCustomMetaData(metaKey, metaValue);
    }

    public void Initialize()
    {
        Debugger.Verbose($"{Line}HelpShift.Initialize Start");
        // Must come before the queue runs, because the queued closures read Instance and would
        // fail on null.
        Instance = this;
        Own.SetCustomMetaDataAfterInit?.Invoke();

        // Must be set before Install, which passes a waiting token through RegisterToken. With the
        // flag still false, the token would only be stored again.
        hasHelpDesk = ApplicationUtil.IsRuntimeAndroid || ApplicationUtil.IsRuntimeIOS;
        if (hasHelpDesk)
            Install();
        else
            Debugger.Error($"{Line}helpshiftSdk is not initialized");

        Debugger.Verbose($"{Line}HelpShift.Initialize End");
    }

    public void SetCustomMetaData(string metaKey, string metaValue)
    {
        Debugger.Verbose($"{(customMetaData.ContainsKey(metaKey) ? "edit" : "add")} {metaKey}'s Value -> {metaValue}");
        customMetaData[metaKey] = metaValue;
    }

    public void ShowHelp() => Show(HelpDesk.ShowQuestions);
    public void ShowContact() => Show(HelpDesk.ShowConversation);

    /// <summary>
    /// Writes the two profile entries anew on each call, so they are current when a screen opens.
    /// The map holds the manager's own dictionary, not a copy, so later changes show in it.
    /// </summary>
    public Dictionary<string, object> CreateConfigMap()
    {
        SetCustomMetaData("vid", Profile.VID);
        SetCustomMetaData("agreed_ad_targeting_time", Platform.GetTargetingAdsAgreedTime());
        return new Dictionary<string, object> { [MetaDataKey] = customMetaData };
    }

    public void OnTokenReceived(object? sender, string token) => RegisterToken(token);

    public void RegisterToken(string token)
    {
        // A token that comes before the help desk is installed replaces any earlier one, and
        // Install hands over the latest.
        if (hasHelpDesk)
            HelpDesk.RegisterToken(token);
        else
            receivedToken = token;
    }

    public void OnMessageReceived(object? sender, FirebaseMessageArgs message)
    {
        // Messages of another origin, or with none, are left alone.
        if (message.Data.GetValueOrDefault("origin") == "helpshift")
            HelpDesk.HandlePush(message.Data.ToDictionary(entry => entry.Key, entry => (object)entry.Value));
    }

    public void OnUnreadMessageCountReceived(string count) => UnreadMessageCount = count;

    private void Install()
    {
        var ids = PlatformContext.ConfigurationTable;
        HelpDesk.Install(ids.helpshift_appid, ids.helpshift_domain, new Dictionary<string, object> { ["enableLogging"] = "YES" });
        if (!string.IsNullOrWhiteSpace(receivedToken))
            RegisterToken(receivedToken);

        HelpDesk.RequestUnread(fromServer: true);
    }

    private void Show(Action<IReadOnlyDictionary<string, string>, Action?> screen)
    {
        // The recover point is set before the screen opens. The callback given to the screen
        // clears it.
        Platform.SetRecoverPoint(RecoverPoint);
        var data = (Dictionary<string, string>)CreateConfigMap()[MetaDataKey];
        if (hasHelpDesk)
            screen(data, () => Platform.ClearRecoverPoint(RecoverPoint));
    }
}
