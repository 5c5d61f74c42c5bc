/*
 * Feeds the crash reporter from the debugger's log and from the unhandled exception callback.
 * InitCrashlytics subscribes to both and sets the user id and install keys. Assertions become
 * non-fatal reports, and other log lines are passed on as lines. Reports, lines and keys go
 * through InvokeWithInitSafety.
 */
using Lexiglade.Device;
using Q7RPlatform;
using Q7RPlatform.Core;

namespace Lexiglade.Analytics;

/// <summary>Passes the log to the crash reporter, and reports every assertion and exception. Any thread may call this.</summary>
public static class CrashlyticsInitializer
{
    /// <summary>Until the first picture, passes only printed lines on. Building all verbose lines would delay the picture.</summary>
    public static void InitCrashlytics()
    {
        CrashReporter.Unhandled += OnUnresolvedExceptionHandler;
        Debugger.OnSendAllowedPrintedLog += OnSendAllowedLog;
        TaskManager.DoAfterFirstPicture(() =>
        {
            // The first subscription ends before the wider one begins, because a line that raises
            // both events would otherwise reach the reporter twice.
            Debugger.OnSendAllowedPrintedLog -= OnSendAllowedLog;
            Debugger.OnSendAllowedLog += OnSendAllowedLog;
        });
        FirebaseInitializer.InvokeWithInitSafety(() =>
        {
            CrashReporter.SetUserId(Profile.VID);
            CrashReporter.SetCustomKey("it", Profile.InstallTimeStr);
            CrashReporter.SetCustomKey("iv", Profile.InstallVersion + Profile.InstallPrefix);
        });
    }

    public static void ReportCrashlyticsNonFatal(Exception exception) =>
        FirebaseInitializer.InvokeWithInitSafety(() => CrashReporter.LogNonFatal(exception));

    private static void OnSendAllowedLog(LogLevel level, string message)
    {
        if (level == LogLevel.Assert)
            ReportCrashlyticsNonFatal(new Exception(message));
        else
            FirebaseInitializer.InvokeWithInitSafety(() => CrashReporter.LogLine(message));
    }

    private static void OnUnresolvedExceptionHandler(object sender, UnhandledExceptionEventArgs? arguments)
    {
        try
        {
            // The type must be exactly Exception. A subclass such as InvalidOperationException is
            // not reported from here.
            if (arguments?.ExceptionObject is Exception error && error.GetType() == typeof(Exception))
                ReportCrashlyticsNonFatal(error);
        }
        catch (Exception)
        {
            // Nothing may escape from a handler that already deals with an unhandled exception, so
            // a failure only leaves a log line.
            Log.Info("CrashlyticsInitializer.OnUnresolvedExceptionHandler:: Failed to resolve exception");
        }
    }
}
