using System.Globalization;
using Lexiglade.Puzzle;
using Lexiglade.Store;
using Q7RModule.ConfigurationSystem;
using Q7RPlatform;
using Q7RPlatform.Core;
using Q7RPlatform.DeepLink;
using Q7RPlatform.Giftwell;

namespace Lexiglade.Net;

/// <summary>
/// Fetches the flags and messages that the server's operator has set for this device, at every start and return from the background.
/// </summary>
public static partial class ControlCenter
{
    private const string protocolVersion = "2.1";
    private const string PushIdx = "fbmessage";

    private sealed class State
    {
        public readonly Multicast<Action<ItemInfo>> Granted = new();

        /// <summary>Messages whose alerts are open or wait for their turn.</summary>
        public readonly List<Msg> Offered = [];

        public Action<Msg>? OnMessageArrived;
        public readonly Retry Retry = new(GetControlCenterInfo);
        public bool isDataDownLoading;
    }

    /// <summary>
    /// Raised when an item from a message has been added to the wallet. What a subscriber stores is saved together with the wallet.
    /// </summary>
    public static event Action<ItemInfo> OnGranted
    {
        add => Own.Granted.Add(value);
        remove => Own.Granted.Remove(value);
    }

    /// <summary>When set, it gets every message, and no alert shows.</summary>
    public static Action<Msg>? OnMessageArrived { get => Own.OnMessageArrived; set => Own.OnMessageArrived = value; }

    private static State Own => Run.State<State>();

    public static void BeforeSceneLoad()
    {
        DeepLinkReceiver.CallIfActivated(OnDeepLink);
        Platform.OnCompleteInitialize += OnCompleteInitialize;
        Platform.OnEnterFromApplicationPause += OnEnterFromApplicationPause;
        FirebaseInitializer.OnMessageReceived += OnFIRMessageReceived;
    }

    /// <summary>
    /// Sets the player's flags from a link. Anyone can send one, so it sets testers' flags only if the module settings allow that.
    /// </summary>
    public static void OnDeepLink(string host, IReadOnlyDictionary<string, string> query)
    {
        const int DeveloperBits = Profile.SUPERUSER | Profile.LOG_LOCAL | Profile.LOG_REMOTE | Profile.ENABLE_CHEAT
            | Profile.AD_TEST | Profile.DUMMY_AD | Profile.ECHO_INPUT | Profile.BIG_MOUTH;

        if (!int.TryParse(query.GetValueOrDefault("UserLv"), CultureInfo.InvariantCulture, out int userLv))
            return;

        if ((userLv & DeveloperBits) != 0 && !Configuration.Get("allowDeepLinkUserLv", false))
            userLv = (userLv & ~DeveloperBits) is > 0 and var rest ? rest : Profile.DEFAULT_USER_LV;

        Profile.SetUserLv(userLv);
        Debugger.Verbose($"ControlCenter.OnDeepLink userLv:{userLv}");
    }

    public static Task OnCompleteInitialize(IProgress<float>? progress)
    {
        double begun = Run.Clock.RealTime;
        GetControlCenterInfo().Forget();
        Debugger.Verbose($"ControlCenter.OnCompleteInitialize: END {TimeSpan.FromSeconds(Run.Clock.RealTime - begun)}");
        return progress.Finish();
    }

    public static void OnEnterFromApplicationPause() => GetControlCenterInfo().Forget();

    public static async Task GetControlCenterInfo()
    {
        var own = Own;
        if (ServiceAddresses.ControlCenter is not { } service)
            return;

        if (!Run.Outside.IsReachable)
        {
            own.Retry.Begin();
            return;
        }

        if (own.isDataDownLoading)
        {
            Debugger.Verbose("ControlCenter.GetControlCenterInfo::isDataDownLoading");
            return;
        }

        if (Platform.IsNeedTargetingAdsAgree())
        {
            Profile.SetUserLv(Profile.DEFAULT_USER_LV);
            Log.Info("ControlCenter.GetControlCenterInfo::set default profile for eu");
            return;
        }

        own.isDataDownLoading = true;
        try
        {
            string json = await CorvellaRequest.GetAsync($"{service}/api/v1/profile?data=", CreateRequestParam());
            if (json == "")
                own.Retry.Begin();

            if (json == "" || ParseControlCenterInfo(json) is not { } data)
                return;

            Profile.SetUserLv(data.userLv);
            foreach (var msg in data.message ?? [])
                InvokeMessageCallback(msg);
        }
        finally
        {
            own.isDataDownLoading = false;
        }
    }

    public static Dictionary<string, string> CreateRequestParam() => new() { ["protocolVer"] = protocolVersion, ["vid"] = Profile.VID };

    public static Data? ParseControlCenterInfo(string json)
    {
        Debugger.Assert(!string.IsNullOrEmpty(json), "ControlCenter.ParseControlCenterInfo - json is NullOrEmpty");
        try
        {
            var data = JsonReader.Deserialize<Data>(json);
            if (data == null)
                Debugger.Assert(false, $"ControlCenter.ParseControlCenterInfo json parse fail : {json}");
            else
                ValidateMessage(data);

            return data;
        }
        catch (JsonDeserializationException error)
        {
            Debugger.Error($"ControlCenter.ParseControlCenterInfo - JsonDeserializationException - {error.Message}");
            return null;
        }
    }

    /// <summary>Removes the messages that are empty, that the player has received before, or whose alert is open or waiting.</summary>
    public static void ValidateMessage(Data data) => data.message = [.. (data.message ?? []).Where(IsNew)];

    public static void InvokeMessageCallback(Msg msg) => (OnMessageArrived ?? ShowAlert)(msg);

    /// <summary>A push is shown whether or not its id was used before.</summary>
    public static void OnFIRMessageReceived(object? sender, FirebaseMessageArgs push)
    {
        Debugger.Verbose("ControlCenter::OnFIRMessageReceived - Message Received !!");
        if (push.Data.Count == 0)
        {
            if (push is { NotificationTitle.Length: > 0, NotificationBody.Length: > 0 })
                InvokeMessageCallback(new Msg { idx = PushIdx, title = push.NotificationTitle, desc = push.NotificationBody });

            return;
        }

        var msg = new Msg
        {
            idx = Entry("idx") ?? PushIdx,
            title = Entry("title"),
            desc = Entry("desc"),
            source = Entry("source"),
            item = Entry("item"),
            amount = Entry("amount"),
            url = Entry("url"),
        };
        if (msg is { title: not null, desc: not null })
            InvokeMessageCallback(msg);

        string? Entry(string key) => push.Data.GetValueOrDefault(key);
    }

    private static bool IsNew(Msg? msg)
    {
        if (msg is not { IsEmpty: false })
        {
            Debugger.Assert(false, "ControlCenter.ValidateMessage item or desc is null");
            return false;
        }

        // After a power cut, only the cloud copy may still tell that the wallet has the item.
        bool isUsed = Preferences.Has(msg.UsedKey) || WalletLedger.Has(msg.idx ?? "");
        if (!isUsed && Own.Offered.TrueForAll(offered => offered.idx != msg.idx))
            return true;

        Debugger.Verbose($"ControlCenter.ValidateMessage already use message - {msg.idx}");
        return false;
    }

    /// <summary>The server's reply.</summary>
    public sealed class Data
    {
        public string? protocolVer;
        public int userLv;
        public Msg[]? message;
    }

    /// <summary>A text for the player, URL-escaped, and perhaps an item.</summary>
    public sealed class Msg
    {
        public string? idx, title, desc;

        /// <summary>"shop" if the item is a product of the shop. Otherwise "inventory" or empty.</summary>
        public string? source;

        public string? item, amount, needAck, url;

        internal bool IsEmpty => string.IsNullOrEmpty(item) && string.IsNullOrEmpty(desc);

        /// <summary>
        /// The preference key for a message that was used. Without the prefix, an id from the server could overwrite any other entry.
        /// </summary>
        internal string UsedKey => $"ControlCenter.used.{idx}";

        public override string ToString() => $"{idx}_{title} : {desc} ({source}:{item} {amount}EA)";
    }
}
