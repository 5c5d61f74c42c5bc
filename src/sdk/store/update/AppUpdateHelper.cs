/*
 * Keeps one update service object and its last good reply for the current run, because starting an
 * update needs both. InitializeAsync asks the service and stores the reply, and StartUpdate hands
 * it back to the stored object. A failed request is only logged, so callers must read IsSuccess
 * afterwards and not wait for an exception.
 */
using Lexiglade.Device;

namespace Lexiglade.Store;

/// <summary>Gives access to the store's update service, and keeps its last reply.</summary>
public static class AppUpdateHelper
{
    private sealed class State
    {
        public InAppUpdate? Manager;
        public InAppUpdate.Info? Info;
    }

    /// <summary>Stays false after a failure, so that the next caller tries again.</summary>
    public static bool IsInitialized => IsSuccess;

    public static bool IsSuccess => Own.Info != null;

    private static State Own => Run.State<State>();

    public static async Task InitializeAsync(CancellationToken cancellationToken)
    {
        Debugger.Verbose("AppUpdateHelper.InitializeAsync");
        try
        {
            // The manager is stored before the reply arrives, so after a failure it is set
            // although Info has not changed. Success is therefore judged by Info alone.
            var info = await (Own.Manager = new InAppUpdate()).GetInfo(cancellationToken);
            if (info.Error != null)
            {
                LogFailure(info.Error);
                return;
            }

            Own.Info = info;
            Debugger.Verbose($"AppUpdateHelper Result: {info}");
            Debugger.Verbose("AppUpdateHelper: Success");
        }
        catch (Exception error)
        {
            // A cancelled request ends here too, and is not rethrown.
            LogFailure(error);
        }
    }

    /// <summary>Starts an update. Throws only if an immediate update fails.</summary>
    public static async Task StartUpdate(InAppUpdate.Options options)
    {
        Debugger.Verbose("AppUpdateHelper.StartUpdate");
        try
        {
            // The exception for a missing part lands in the catch below, so it reaches the caller
            // only for an immediate update.
            if (Own is not { Manager: { } manager, Info: { } info })
                throw new InvalidOperationException("The update service has not answered yet.");

            await manager.Start(info, options);
        }
        catch (Exception error)
        {
            Debugger.Error($"StartUpdate throw Exception! Please check! {error.Message}");
            if (options.Immediate)
                throw;
        }

        Debugger.Verbose("AppUpdateHelper.StartUpdate Finished");
    }

    private static void LogFailure(object why)
    {
        Debugger.Error("AppUpdateHelper.InitializeAsync Failed!");
        Debugger.Error(why);
    }
}
