/*
 * Passes the recommended update on to AppUpdateHelper, with the priority deciding whether it is
 * immediate. Show takes the suggestion chosen by StoreUpdateChecker and calls ShowManually, which
 * first checks that an update is still needed. Errors from the start are logged and do not reach
 * the caller.
 */
using System.Globalization;
using Lexiglade.Device;
using Q7RPlatform.Core;

namespace Lexiglade.Store;

/// <summary>Starts the store's own update for the recommended version.</summary>
[SendInterface(typeof(ISystemUpdatePopupHandler))]
public sealed class GoogleSystemUpdatePopupHandler : ISystemUpdatePopupHandler
{
    private const int LastLevelWithout = 20;

    public static async Task ShowManually(UpdatePriority priority)
    {
        if (!StoreUpdateChecker.IsNeedUpdate())
            return;

        Debugger.Verbose($"{nameof(GoogleSystemUpdatePopupHandler)}.{nameof(ShowManually)} : {priority}");
        try
        {
            // StronglyRecommended, one step below, still gives an update that is not immediate.
            await AppUpdateHelper.StartUpdate(new InAppUpdate.Options(Immediate: priority == UpdatePriority.MustImmediately));
        }
        catch (Exception error)
        {
            Debugger.Error("AppUpdateHelper.ShowManually Failed!");
            Debugger.Error($"{error}");
        }
    }

    /// <summary>Whether this Android version has such updates. For a tester, the suggestion sets it: "AndroidAPILevel:21".</summary>
    public bool IsAvailable()
    {
        if (!Profile.IsEnableCheat)
            return NativeInterface.GetAndroidAPILevel() > LastLevelWithout;

        // Reads the text after the last colon, so "AndroidAPILevel:21" gives 21 and true, while 20
        // or a message without a number gives false.
        return StoreUpdateChecker.VersionSuggestion?.message is { } message
            && message.StartsWith("AndroidAPILevel", StringComparison.Ordinal)
            && int.TryParse(message.Split(':')[^1], CultureInfo.InvariantCulture, out int level) && level > LastLevelWithout;
    }

    public Task Show() => StoreUpdateChecker.VersionSuggestion is { } chosen ? ShowManually(chosen.UpdatePriority) : Task.CompletedTask;
}
