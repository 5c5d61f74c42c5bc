using Q7RPlatform.Base;
using Q7RPlatform.Core;

namespace Lexiglade.Net;

/// <summary>
/// The state of <see cref="ServerTime"/>. During <see cref="Updating"/> the clock is valid too, because it still has an earlier time.
/// </summary>
public enum ServerTimeState { Invalid, Valid, Receiving, Updating }

/// <summary>Called with the new state of the clock.</summary>
public delegate void ServerTimeChanged(ServerTimeState state);

/// <summary>The trusted clock: a fetched time plus the real time since then. Changing the device's clock has no effect on it.</summary>
/// <remarks>
/// Without an address for a time source, the device's clock counts as valid server time. On a machine whose real time stands still
/// during sleep, the source is asked again afterwards.
/// </remarks>
public sealed class ServerTime : Singleton<ServerTime>, IApplicationEventListener
{
    private const int Retries = 3;
    private const double SecondsBetweenAttempts = 1, FirstPause = 10, LongestPause = 300;
    private const byte CheckTries = 5;
    private const float CheckAfterFailure = 1, CheckAfterSuccess = 300;

    /// <summary>
    /// In seconds. If the device's clock and real time drift apart by more, the clock was changed or the machine has slept.
    /// </summary>
    private const double MostDrift = 5;

    /// <summary>Beyond a hundred years a jump is a mistake, and could lead off the calendar.</summary>
    private const double LongestJump = 100 * 365 * 86400.0;

    private readonly Clock clock = Run.Clock;

    // False during the constructor, which must raise no event: a subscriber that reads the clock then would create a second one.
    private readonly bool isMade;

    private DateTime serverDate;
    private double realtimeSinceStartupSecWhenServerTimeFetched;
    private DateTime deviceStartWhenFetched;
    private int prevCheckerKey = -1;
    private BaseTimeGetter? timeGetter;

    /// <summary>Cancels the attempts to get the time. Null while the source counts as unreachable.</summary>
    private CancellationTokenSource? asking;

    public ServerTime()
    {
        IsCheater = Profile.IsEnableCheat;
        Take(clock.UtcNow);
        SwitchToCorvella();
        ApplicationEventHelper.AddListener(this);
        Run.EarlyStep += AskAgainAfterSleep;
        isMade = true;
    }

    private sealed class Subscribers
    {
        public ServerTimeChanged? All;
    }

    public static event ServerTimeChanged onServerTimeStateChangedHandler
    {
        add => Run.State<Subscribers>().All += value;
        remove => Run.State<Subscribers>().All -= value;
    }

    /// <summary>Setting this always raises the event, even if the state stays the same.</summary>
    public ServerTimeState State
    {
        get;
        set
        {
            field = value;
            if (isMade)
                Run.State<Subscribers>().All?.Invoke(value);
        }
    }

    /// <summary>The jump that came with the last fetch. It counts only on a developer's profile.</summary>
    public double JumpSec { get; set; }

    public bool IsCheater { get; set; }
    public bool IsValidServerTime => State is ServerTimeState.Valid or ServerTimeState.Updating;

    /// <summary>The start of the run by the device's clock. Changes if that clock is changed, or if real time has stood still.</summary>
    private DateTime DeviceStart => clock.UtcNow.AddSeconds(-clock.RealTime);

    /// <summary>In UTC. Before the first fetch it counts on from the device's time at the start.</summary>
    public DateTime GetServerTime(bool withoutJump = false)
    {
        var time = timeGetter == null ? clock.UtcNow : serverDate.AddSeconds(clock.RealTime - realtimeSinceStartupSecWhenServerTimeFetched);
        return IsCheater && IsValidServerTime && !withoutJump ? time.AddSeconds(JumpSec) : time;
    }

    public bool TryGetServerTime(out DateTime ret)
    {
        ret = GetServerTime();
        return IsValidServerTime;
    }

    public DateTime GetClientTime() => ClientTime.GetClientTime();

    public void SwitchToCorvella()
    {
        string? url = ServiceAddresses.TimeEndpoint;
        Switch(url == null ? null : new CorvellaTimeGetter(url), headUrl: url);
    }

    public void SwitchToCustomAPI(string? url) => Switch(string.IsNullOrWhiteSpace(url) ? null : new CustomTimeGetter(url));

    /// <summary>Uses our own time service if the settings have no address for this function.</summary>
    public void SwitchToFirebaseAPI(string? databaseUrl, string? testDBName = null)
    {
        if (ServiceAddresses.TimeFunction is not { } address)
        {
            SwitchToCorvella();
            return;
        }

        Debugger.Assert(!string.IsNullOrWhiteSpace(databaseUrl), "ServerTime:: use firebaseAPI must need database url!!");
        string bundleId = NativeInterface.GetBundleIdentifier().Split('.')[^1];
        string testDatabase = testDBName == null ? "" : $"&dbName={testDBName}";
        SwitchToCustomAPI($"{address}?dbUrl={databaseUrl}&bundleId={bundleId}{testDatabase}");
    }

    void IApplicationEventListener.OnAppPause(bool paused)
    {
        if (!paused && State == ServerTimeState.Invalid && asking != null)
            NetworkStateChanged(reachable: true);
    }

    internal void SwitchToGoogle() => Switch(ServiceAddresses.NtpHost is { } host ? new GoogleNTPTimeGetter(host) : null);

    private void Switch(BaseTimeGetter? source, string? headUrl = null)
    {
        NetworkChecker.RemoveChecker(prevCheckerKey);
        StopAsking();
        timeGetter?.Dispose();
        bool trustedTheDevice = timeGetter == null && IsValidServerTime;
        timeGetter = source;
        if (source == null)
        {
            State = ServerTimeState.Valid;
            return;
        }

        if (trustedTheDevice)
            State = ServerTimeState.Invalid;

        prevCheckerKey = headUrl == null
            ? NetworkChecker.AddCheckerWithEngineDefault(CheckTries, CheckAfterFailure, CheckAfterSuccess, NetworkStateChanged)
            : NetworkChecker.AddCheckerWithHttpHead(headUrl, CheckTries, CheckAfterFailure, CheckAfterSuccess, NetworkStateChanged);
    }

    private void NetworkStateChanged(bool reachable)
    {
        StopAsking();
        if (reachable)
            AskUntilValid((asking = new CancellationTokenSource()).Token).Forget();
        else
            State = ServerTimeState.Invalid;
    }

    // The device's clock is only a reason to ask again. Its time is not used, because the player may have changed it.
    private void AskAgainAfterSleep()
    {
        if (State == ServerTimeState.Valid && timeGetter != null
            && Math.Abs((DeviceStart - deviceStartWhenFetched).TotalSeconds) > MostDrift)
            NetworkStateChanged(reachable: true);
    }

    private void StopAsking()
    {
        (var running, asking) = (asking, null);
        running?.Cancel();
    }

    // Keeps trying, because a network that stays reachable does not call <see cref="NetworkStateChanged"/> again.
    private async Task AskUntilValid(CancellationToken stopped)
    {
        await RunGetServerTime(0, stopped);
        for (double pause = FirstPause; State == ServerTimeState.Invalid; pause = Math.Min(2 * pause, LongestPause))
        {
            await Wait.UnscaledSeconds(pause).AsTask(stopped);
            await RunGetServerTime(0, stopped);
        }
    }

    private async Task RunGetServerTime(int retryCount, CancellationToken stopped)
    {
        if (timeGetter is not { } source)
            return;

        State = IsValidServerTime ? ServerTimeState.Updating : ServerTimeState.Receiving;
        Debugger.Log("Get ServerTime!");
        var (success, time, jump) = await source.GetTime();
        stopped.ThrowIfCancellationRequested();
        Debugger.Log($"Received ServerTime >> {time}");

        // A time at either end of the calendar would overflow in the sums made with it.
        if (success && time.Year is > 200 and < 9000)
        {
            Debugger.Log($"Success! >> {retryCount}");
            Take(time);
            State = ServerTimeState.Valid;
            JumpSec = Math.Clamp(jump, -LongestJump, LongestJump);
            return;
        }

        Debugger.Log($"Fail! >> {retryCount}");
        if (retryCount >= Retries)
        {
            State = ServerTimeState.Invalid;
            return;
        }

        await Wait.Seconds(SecondsBetweenAttempts).AsTask(stopped);
        await RunGetServerTime(retryCount + 1, stopped);
    }

    private void Take(DateTime time)
    {
        (serverDate, realtimeSinceStartupSecWhenServerTimeFetched) = (DateTime.SpecifyKind(time, DateTimeKind.Utc), clock.RealTime);
        deviceStartWhenFetched = DeviceStart;
    }
}
