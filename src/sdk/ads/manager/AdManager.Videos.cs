using Lexiglade.Analytics;
using static Lexiglade.Analytics.Constants;

namespace Corvella.Promotion;

// The rewarded videos: their loading, the choice among them, and their show.
public partial class AdManager
{
    private const double VideoPollSeconds = 5;

    /// <summary>A player who watches a video for this long gets the reward, even if they close the video early.</summary>
    private const double SecondsThatCountAsWatched = 30;

    private readonly List<Video> videoList = [];
    private int currentVideoNumber;

    public static int VideoInstanceCount { get => Own.VideoInstanceCount; set => Own.VideoInstanceCount = value; }

    /// <summary>On a device with no more megabytes of memory than this, videos load one after the other.</summary>
    public static int LowEndDeviceMemoryThreshold
    {
        get => Own.LowEndDeviceMemoryThreshold;
        set => Own.LowEndDeviceMemoryThreshold = value;
    }

    public static int WaitForVideoLoadTimeOut { get => Own.WaitForVideoLoadTimeOut; set => Own.WaitForVideoLoadTimeOut = value; }
    public static int VideoLoadRetryInterval { get => Own.VideoLoadRetryInterval; set => Own.VideoLoadRetryInterval = value; }

    /// <summary>The loaded video to show next. It stays the same until it was shown. The first video if none is loaded.</summary>
    public Video? VideoInst
    {
        get
        {
            for (int i = 0; i < videoList.Count; i++)
            {
                int index = (i + currentVideoNumber) % videoList.Count;
                if (videoList[index].IsLoadedImpl())
                    return videoList[currentVideoNumber = index];
            }

            return videoList.FirstOrDefault();
        }
    }

    public async Task RunVideoAds()
    {
        Debugger.Verbose($"{TAG} :: RunVideoAds Start");
        if (AdCheck.Lacks(VideoInst, "VideoInst is null"))
            return;

        foreach (var (i, video) in videoList.Index())
        {
            Debugger.Verbose($"{TAG} :: RunVideoAds :: Loading video {i}");
            video.Load(null);
            if (SystemMemorySize <= LowEndDeviceMemoryThreshold)
                await WaitForVideoLoad(video);
        }
    }

    /// <summary>Returns whether a video is ready. Checks neither the daily cap nor <see cref="Running"/>.</summary>
    public bool IsPossibleToShowVideo()
    {
        if (AdAllowedStatus == AdAllowedType.PROHIBITED || Config == null)
            return false;

        if (VideoInst is { } video)
            return AdAllowedStatus == AdAllowedType.RESTRICTED || video.IsLoadedImpl();

        Debugger.Verbose($"{TAG} :: IsPossibleToShowVideo :: video instance is null");
        return false;
    }

    /// <summary>Returns true even if the daily cap is reached. <paramref name="result"/> says so then.</summary>
    public bool IsPossibleToShowVideo(out Video.AdShowStatusResult result)
    {
        if (!IsPossibleToShowVideo())
        {
            result = VideoInst?.SetDefaultAdShowStatusResult() ?? new(0, 0, Video.AdShowStatus.NOT_SHOWABLE, TimeSpan.Zero);
            return false;
        }

        // Check the cap first, because on a new day this resets yesterday's count.
        var video = VideoInst!;
        bool isCapped = video.videoLimitManager.IsAdExposureLimitReached();
        result = video.Snapshot(isCapped ? Video.AdShowStatus.DAILY_LIMIT_REACHED : Video.AdShowStatus.SHOWABLE);
        return true;
    }

    /// <param name="onClose">Must grant the reward when it gets <see cref="Video.Result.COMPLETE_SHOW"/>.</param>
    /// <param name="onDailyLimitReached">If null, an alert tells the player about the cap.</param>
    public void ShowVideo(string? zone, Action<Video.Result>? onClose, Action<Video.AdShowStatusResult>? onDailyLimitReached = null)
    {
        if (AdCheck.Lacks(zone, "zone is null") || AdCheck.Lacks(onClose, "onClose is null"))
            return;

        if (openShow != null || !IsPossibleToShowVideo())
        {
            CallbackNextFrame(onClose, Video.Result.NOT_POSSIBLE_TO_SHOW);
            return;
        }

        var video = VideoInst!;
        if (!video.videoLimitManager.IsAdExposureLimitReached())
        {
            TellShowing(AdType.VIDEO);
            ShowVideoAd(video, zone, onClose);
            return;
        }

        Debugger.Verbose($"{TAG} ShowVideo :: Daily ad limit reached");
        var cap = video.GetAdShowStatusResult();
        if (onDailyLimitReached == null)
            video.videoLimitManager.ShowDefaultAdLimitReachedDialog(cap);

        CallbackNextFrame(onDailyLimitReached, cap);
        CallbackNextFrame(onClose, Video.Result.DAILY_LIMIT_REACHED);
    }

    private static async Task WaitForVideoLoad(Video video)
    {
        var end = Clock.UtcNow.AddSeconds(WaitForVideoLoadTimeOut);
        while (!video.IsLoadedImpl())
        {
            if (Clock.UtcNow >= end)
            {
                Debugger.Verbose($"{TAG} :: RunVideoAds :: Video failed to load within timeout");
                return;
            }

            await Wait.UnscaledSeconds(VideoPollSeconds);
        }
    }

    private static void CountReward(Video video)
    {
        ActionEventManager.AddValue(AEO_Events.VIDEO, 1);
        video.videoLimitManager.IncrementVideoExposureCount();
        Log.Guard(video.videoLimitManager.RaiseOnVideoShowSuccess);
    }

    private void CreateVideos(Order order, string? mediation)
    {
        if (!"admob".Equals(mediation, StringComparison.OrdinalIgnoreCase))
            VideoInstanceCount = Math.Min(VideoInstanceCount, 1);

        for (int number = 1; number <= VideoInstanceCount; number++)
        {
            if (Video.Create(order.adNetwork, order.primaryKey, order.placementID) is not { } video)
            {
                Debugger.Error("Video value is null");
                continue;
            }

            video.videoNumber = number;
            videoList.Add(video);
        }
    }

    private void ShowVideoAd(Video video, string zone, Action<Video.Result> onClose)
    {
        Debugger.Verbose($"{TAG} :: ShowVideoAd");
        if (Open(AdType.VIDEO, zone, video.GetNetworkAdapterName) is not { } show)
            return;

        double showInvokeTime = Clock.RealTime;
        ArmWatchdog(() => Close(Video.Result.COMPLETE_SHOW));
        video.Show(zone, Shown, Close);

        void Shown()
        {
            Debugger.Verbose("ShownCallback");
            OnShown?.Invoke(AdType.VIDEO);
        }

        void Close(Video.Result result)
        {
            Debugger.Verbose("CloseCallback");
            if (show.IsClosed)
                return;

            show.IsClosed = true;
            AdManagerVideoClosedCallbackSafeResolver.SetResolved();
            if (AdAllowedStatus == AdAllowedType.RESTRICTED && result == Video.Result.LOAD_TIMEOUT)
            {
                Debugger.Verbose("CloseCallback [RestrictedAds]  Skipped because LoadTimeout");
                Finish(show, onClose, result, counts: false);
                return;
            }

            if (result == Video.Result.USER_CANCELED && Clock.RealTime - showInvokeTime >= SecondsThatCountAsWatched)
            {
                AnalyticsHelper.LogEvent("UserCanceledRewardAds", "USER_CANCELED", "VIDEO", zone, video.GetNetworkAdapterName());
                result = Video.Result.COMPLETE_SHOW;
            }

            // Save the day's count and the caller's reward together, so that a kill keeps both or neither.
            using var saves = Preferences.SaveTogether();
            if (result == Video.Result.COMPLETE_SHOW)
                CountReward(video);

            Finish(show, onClose, result);
        }
    }
}
