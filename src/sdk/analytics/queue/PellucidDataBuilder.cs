/*
 * Turns an event into the map of its request's query, in two steps. TryCreateJavelinLogSavingData
 * stamps the event with a time and a Guid and takes a snapshot of the facts at that moment.
 * TryCreateJavelinLogLoadingData later copies that snapshot for sending and changes only its date.
 * The dispatcher starts its rounds once HasFinishedInit is true, and holds each of them back until
 * IsValidServerTime is, because the date correction needs the server's time.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Lexiglade.Device;
using Lexiglade.Net;
using Q7RPlatform.Core;

namespace Lexiglade.Analytics;

/// <summary>Builds an event's query: the present facts about app, device and player, and then the event's parameters.</summary>
public sealed class PellucidDataBuilder : IDisposable
{
    public const string DATE_FORMAT = SafeConvertUtil.DATETIME_FORMAT;
    public const string OrrinId_Key = "OrrinId";

    /// <summary>
    /// Written when the map is built and looked up again when the date is corrected, so both steps
    /// must use the same key.
    /// </summary>
    private const string DateKey = "logdate";

    /// <summary>
    /// Read anew for each event. A change to the sender's map shows in later events, but not in
    /// those already built.
    /// </summary>
    private readonly IReadOnlyDictionary<string, string?> userProperties;

    /// <param name="userProperties">The sender's own map, which it goes on changing.</param>
    public PellucidDataBuilder(IReadOnlyDictionary<string, string?> userProperties)
    {
        this.userProperties = userProperties;
        ServerTime.onServerTimeStateChangedHandler += OnTimeStateChanged;
    }

    public static bool HasFinishedInit => PlatformContext.Instance != null;

    public bool IsValidServerTime { get; private set; }

    /// <summary>
    /// OSX is reported as IOS. A platform without a case of its own goes out under its enum name,
    /// in that name's casing.
    /// </summary>
    private static string PlatformName => Phone.Platform switch
    {
        RuntimePlatform.Android => "ANDROID",
        RuntimePlatform.IOS or RuntimePlatform.OSX => "IOS",
        var other => other.ToString(),
    };

    /// <summary>Returns the query to send now, with its date corrected by the error of the device's clock.</summary>
    public static bool TryCreateJavelinLogLoadingData(LogSchema? record, [NotNullWhen(true)] out OrderedDictionary<string, string>? map)
    {
        Debugger.Assert(record != null, "PelucidDataBuilder.TryCreateJavelinLogLoadingData queriedLog is null");
        // Works on a copy, so the record keeps the date it was stored with. The map is null when
        // the record is, or when its stored text cannot be read, and the method then returns
        // false.
        map = record?.Log is { } stored ? new(stored) : null;
        if (record == null || map == null)
            return false;

        // Server time minus device time, in ticks. If the device says 10:00 and the server 10:05,
        // the offset is five minutes, and an event stamped 09:58 goes out as 10:03. The offset is
        // added to the record's own TimeStamp and not to a date corrected before, so repeated
        // attempts do not add up.
        long offset = (ServerTime.Instance.GetServerTime(withoutJump: true) - Run.Clock.UtcNow).Ticks;
        // The clamp keeps the sum within what the DateTime constructor accepts, which otherwise
        // throws. A map without a date is sent without one.
        if (map.ContainsKey(DateKey))
            map[DateKey] = DateOf(new DateTime(Math.Clamp(record.TimeStamp.Ticks + offset, 0, DateTime.MaxValue.Ticks)));

        return true;
    }

    public bool TryCreateJavelinLogSavingData(
        string? eventName, IReadOnlyDictionary<string, string>? parameters, [NotNullWhen(true)] out LogSchema? record)
    {
        Debugger.Assert(!string.IsNullOrEmpty(eventName), "PellucidDataBuilder.TryCreateJavelinLogSavingData eventName is null or empty");
        Debugger.Assert(parameters != null, "PellucidDataBuilder.TryCreateJavelinLogSavingData eventParam is null");
        // Both values are taken once, so the record's TimeStamp matches the map's date, and its
        // LogSchemaId matches "log_guid".
        var (time, guid) = (Run.Clock.UtcNow, Chance.NewUnseededGuid());
        // A null or empty name, or a null parameter map, gives a null record and false. An empty
        // parameter map is valid and yields the facts alone.
        record = string.IsNullOrEmpty(eventName) || parameters == null
            ? null
            : new LogSchema(guid, time, eventName) { Log = CreateJavelinLogData(eventName, time, guid, parameters) };
        return record != null;
    }

    /// <exception cref="ArgumentException">A parameter has the name of one of the facts.</exception>
    public OrderedDictionary<string, string> CreateJavelinLogData(
        string eventName, DateTime time, Guid guid, IReadOnlyDictionary<string, string> parameters)
    {
        var (plain, device) = (CultureInfo.InvariantCulture, CultureInfo.CurrentCulture);
        // The facts go in first, so the parameters follow them in the query. A fact that passes
        // through Escape keeps its key even when it is null: without an OrrinId in the user
        // properties, "orrin_id" is sent with an empty value.
        var map = new OrderedDictionary<string, string>
        {
            ["event"] = eventName,
            [DateKey] = DateOf(time),
            ["a"] = PlatformContext.AppID,
            ["b"] = Escape(NativeInterface.GetBundleIdentifier()),
            ["vid"] = Profile.VID,
            ["v"] = Escape(Profile.CurrentVersion),
            ["dv"] = Escape(Profile.CurrentVersion + Profile.Prefix),
            ["o"] = Escape(Run.Outside.Facts.OperatingSystem),
            ["d"] = Escape(Run.Outside.Facts.DeviceModel),
            ["it"] = Profile.InstallTimeStr,
            ["iv"] = Escape(Profile.InstallVersion + Profile.InstallPrefix),
            ["orrin_id"] = Escape(userProperties.GetValueOrDefault(OrrinId_Key)),
            ["tpc"] = Platform.TotalPurchaseCount.ToString(plain),
            ["tpa"] = Platform.TotalPurchaseAmount.ToString(plain),
            ["ltv"] = Platform.LTV.ToString(device),
            ["iaa_revenue"] = Platform.IAARevenue.ToString(device),
            ["iaa_reward_revenue"] = Platform.IAARewardRevenue.ToString(device),
            ["iaa_reward_imp"] = Platform.IAARewardImp.ToString(plain),
            ["af_id"] = Attribution.Id,
            ["c"] = Escape(Profile.Campaign),
            ["af_siteid"] = Escape(Profile.AFSiteID),
            ["media_source"] = Escape(Profile.MediaSource),
            ["af_keywords"] = Escape(Profile.AFKeywords),
            ["agreed_ad_targeting"] = Platform.IsTargetingAdsAgreed.ToString(),
            ["agreed_tos"] = Platform.IsTOSAgreed.ToString(),
            ["log_guid"] = guid.ToString(),
            ["platform"] = PlatformName,
        };
        foreach (var (key, value) in parameters)
        {
            // A null can arrive despite the declared type. It is reported with its key, and Escape
            // turns it into an empty value.
            if (value == null)
                Debugger.Assert(false, $"AnalyticsJavelinSender.CreateJavelinLogdata {key}.Value is null");

            // Add throws on a key that is already there, where the indexer would replace it. So a
            // parameter called "v" cannot silently overwrite the version.
            map.Add(key, Escape(value));
        }

        return map;
    }

    /// <summary>
    /// Any state but Valid sets the flag back to false, which holds up the dispatcher's rounds
    /// until the time is valid again.
    /// </summary>
    public void OnTimeStateChanged(ServerTimeState state) => IsValidServerTime = state == ServerTimeState.Valid;
    /// <summary>
    /// The event is static and would otherwise keep this builder alive and updated. The flag keeps
    /// its last value afterwards.
    /// </summary>
    public void Dispose() => ServerTime.onServerTimeStateChangedHandler -= OnTimeStateChanged;

    /// <summary>
    /// Null becomes an empty string. Reserved characters are percent-encoded, so "a b&amp;c"
    /// becomes "a%20b%26c" and cannot split the query.
    /// </summary>
    private static string Escape(string? text) => Uri.EscapeDataString(text ?? "");
    /// <summary>
    /// The GMT suffix is fixed text, so the time passed in must already be UTC.
    /// </summary>
    private static string DateOf(DateTime time) => Escape($"{SafeConvertUtil.DateTimeToString(time, DATE_FORMAT)} GMT");
}
