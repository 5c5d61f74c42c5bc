/*
 * Finds the build code that the store offers and remembers it for later calls. Get answers from
 * the cache if it can. Otherwise it makes sure that AppUpdateHelper has a reply, and then Ask
 * sends a request of its own. A failure in either step gives DefaultVersion.
 */
using Lexiglade.Device;
using Q7RModule.Utility;

namespace Lexiglade.Store;

/// <summary>Returns the newest build in the store. If the store does not reply, returns the running version without a build code.</summary>
[SendInterface(typeof(IStoreVersionGetter))]
public sealed class GooglePlayStoreVersionGetter : IStoreVersionGetter
{
    private const string Tag = nameof(GooglePlayStoreVersionGetter);

    private Q7RVersion? cache;

    private static Q7RVersion DefaultVersion => new(Run.Outside.Facts.Version);

    public async Task<Q7RVersion> Get(CancellationToken cancellationToken)
    {
        if (cache is { } known)
        {
            Debugger.Verbose($"{Tag}: has Cached: {known}");
            return known;
        }

        if (!AppUpdateHelper.IsInitialized)
        {
            Debugger.Verbose($"{Tag}: Initialize AppUpdateHelper");
            await AppUpdateHelper.InitializeAsync(cancellationToken);
        }

        // A failed Ask leaves the cache null, and the fallback applies only to the returned value.
        // If DefaultVersion were cached, later calls would not ask the store again.
        if (AppUpdateHelper.IsSuccess)
            return (cache = await Ask(cancellationToken)) ?? DefaultVersion;

        Debugger.Verbose($"{Tag}: Initialize AppUpdateHelper Failed! Return {DefaultVersion}");
        return DefaultVersion;
    }

    /// <summary>
    /// Reports each failure as null, cancellation included, so Get needs no catch around it.
    /// </summary>
    private static async Task<Q7RVersion?> Ask(CancellationToken cancellation)
    {
        Debugger.Verbose($"{Tag}: Start AppUpdateManager");
        try
        {
            var info = await new InAppUpdate().GetInfo(cancellation);
            if (info.Error == null)
            {
                Debugger.Verbose($"{Tag} Result: {info}");
                Debugger.Verbose($"{Tag}: Success: {info.AvailableVersionCode}");
                return new Q7RVersion(info.AvailableVersionCode);
            }

            Debugger.Verbose($"{Tag}: appUpdateInfoOperation Failed. Load Default Version");
            Debugger.Verbose(info.Error);
        }
        catch (Exception error)
        {
            Debugger.Error($"{error}");
        }

        return null;
    }
}
