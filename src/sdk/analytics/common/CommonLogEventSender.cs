using Q7RPlatform.Base;

namespace Q7RModule.CommonLog;

/// <summary>Reports pauses to the active loggers, in the order in which they registered, until the game quits.</summary>
public static class CommonLogEventSender
{
    private sealed class CommonLoggerManager : IApplicationEventListener
    {
        public readonly List<ICommonLogger> Loggers = [];
        public bool IsQuit;

        public CommonLoggerManager() => ApplicationEventHelper.AddListener(this);

        public void OnAppPause(bool paused)
        {
            Debugger.Verbose($"CustomLoggerManager.OnAppPause paused: {paused}");
            SendOnPause(paused);
        }

        public void OnAppQuit() => SendOnQuit();
    }

    private static CommonLoggerManager Manager => Run.State<CommonLoggerManager>();

    public static void Register(ICommonLogger logger)
    {
        if (!Manager.IsQuit)
            Manager.Loggers.Add(logger);
    }

    public static void Unregister(ICommonLogger logger)
    {
        if (!Manager.IsQuit)
            Manager.Loggers.Remove(logger);
    }

    /// <summary>No logger may register or unregister inside its OnPause.</summary>
    public static void SendOnPause(bool isPaused)
    {
        foreach (var logger in Manager.Loggers)
            logger.OnPause(isPaused);
    }

    public static void SendOnQuit()
    {
        Manager.IsQuit = true;
        ApplicationEventHelper.RemoveListener(Manager);
    }
}
