/*
 * Sets out what a network's rewarded ad must do, builds one through subscribed creators, and
 * reports the daily cap along with it. Create checks the order, asks the creators kept in the
 * run's state for a video and then gives it its zone. Questions about loading go to the subclass's
 * Impl methods, while figures about the cap come from the video's own VideoLimitManager, frozen
 * into an AdShowStatusResult at the moment of asking.
 */
using Q7RPlatform.Core;

namespace Corvella.Promotion;

/// <summary>A full-screen ad that the player asks for and is rewarded for, of whichever network.</summary>
public abstract class Video
{
    public const string TAG = "Video";

    public enum Result { COMPLETE_SHOW, USER_CANCELED, SHOW_FAILED, NOT_POSSIBLE_TO_SHOW, LOAD_TIMEOUT, DAILY_LIMIT_REACHED }

    public enum Status { None, Init, Loading, Loaded, Show }

    public enum AdShowStatus { SHOWABLE, DAILY_LIMIT_REACHED, NOT_SHOWABLE }

    /// <summary>The state of the daily cap.</summary>
    public readonly record struct AdShowStatusResult(
        int todayAdExposureCount, int maxAdExposureCount, AdShowStatus adShowStatus, TimeSpan timeToNextAdReset)
    {
        /// <summary>
        /// The limit counts as reached when the count equals it: 5 of 5 is reached, 4 of 5 is not.
        /// With a limit of 0 it is reached before the first video.
        /// </summary>
        public bool IsVideoExposureLimitReached() => todayAdExposureCount >= maxAdExposureCount;
    }

    public delegate Video? Creator(string stype, string key1, string[] pID);

    public static event Creator CreateInstance
    {
        add => Creators.Add(value);
        remove => Creators.Remove(value);
    }

    public VideoLimitManager videoLimitManager { get; } = new();
    public string zoneId { get; private set; } = "";
    public AdManager.AdType AdType => AdManager.AdType.VIDEO;
    public AdManagerVideoCallbackListener admanagerCallback { get; } = new();

    /// <summary>The number of this instance among those of one order, from 1.</summary>
    public int videoNumber { get; set; }

    public bool IsLoadable => IsLoadableImpl();
    public bool IsAvailable => IsAvailableImpl();

    private static Multicast<Creator> Creators => Run.State<Multicast<Creator>>();

    public static Video? Create(string? stype, string? key1, string[]? pID)
    {
        if (AdCheck.LacksOrder(stype, key1, pID))
            return null;

        var video = Creators.Handlers?.Invoke(stype!, key1!, pID!);
        if (AdCheck.Lacks(video, $"Fail - UnknownType {stype}"))
            return null;

        // Set only after the creator has returned. A subclass constructor still sees an empty
        // zoneId and has to use the key1 that its creator was given.
        video.zoneId = key1!;
        Debugger.Verbose($"{TAG} :: {stype}:{key1}] Video.Create Done");
        return video;
    }

    public bool IsLoaded() => IsLoadedImpl();

    public void RegisterClosedCallbackSafeResolver(Action<Result>? callback, Result result, float delay) =>
        AdManagerVideoClosedCallbackSafeResolver.SetCallback(callback, result, delay);

    /// <summary>
    /// The status is a fixed label and is not worked out from the counts. To compare the counts
    /// themselves, call IsVideoExposureLimitReached on the result.
    /// </summary>
    public AdShowStatusResult GetAdShowStatusResult() => Snapshot(AdShowStatus.DAILY_LIMIT_REACHED);
    public AdShowStatusResult SetDefaultAdShowStatusResult() => Snapshot(AdShowStatus.NOT_SHOWABLE);

    public abstract void Destroy();
    public abstract bool IsLoadedImpl();
    public abstract bool IsLoadableImpl();
    public abstract void Initialize();
    public abstract void Load(Action<bool>? onLoaded);
    public abstract void Show(string zone, Action? onShown, Action<Result>? onClosed);
    public abstract bool IsAvailableImpl();
    public abstract string GetNetworkAdapterName();

    /// <summary>
    /// Reads the count, the limit and the time left at this moment. The result is a value that does
    /// not follow later changes, so take a new one after a video was counted.
    /// </summary>
    internal AdShowStatusResult Snapshot(AdShowStatus status) => new(
        videoLimitManager.TodayVideoExposureCount, videoLimitManager.DailyAdViewLimit, status,
        videoLimitManager.GetTimeRemainingUntilMidnight());
}
