/*
 * Turns "key=value" arguments into the settings of one solver run, reports each play to the server
 * and a text file, and quits after the total. StartApplication or SetEditorDebugArgument has to
 * come first, because it fills the State that the later steps read. StartSolver then passes the
 * setting to SolverManager, OnEndGame reports a play and starts timing the next, and OnStopSolver
 * reports the whole run.
 */
using System.Diagnostics;
using System.Globalization;

namespace Lexiglade.Devtools;

/// <summary>Runs the solver for arguments like "Levels=1-20". Logs to the server and to a file, and then quits the game.</summary>
public static class EnvironmentArgumentHelper
{
    private const int WindowWidth = 90, WindowHeight = 160;

    private sealed class State
    {
        public readonly Dictionary<string, string> Parameters = [];
        public bool HasArgument;
        /// <summary>
        /// Readings of Run.Clock.RealTime in seconds: PlayBegan is renewed for each play,
        /// ExecutionBegan is set in Prepare.
        /// </summary>
        public double PlayBegan, ExecutionBegan;
        public string TempFileName = "";
    }

    /// <summary>True if an argument has one of the solver's own keys. Links and other arguments with an equals sign do not count.</summary>
    public static bool HasArgument => Own.HasArgument;

    public static string ExtraParameter => Parameter("ExtraParameter", "");

    private static State Own => Run.State<State>();
    private static string RunGroup => Parameter("RunGroup", "RunGroup");

    public static void StartApplication() => Read(Run.Outside.Arguments);

    [Conditional("EDITOR")]
    public static void SetEditorDebugArgument(string[] arguments) => Read(arguments);

    /// <summary>Call this once the game can play, if the game has a solver.</summary>
    /// <exception cref="FormatException">The play count, the multiplier or a range of levels cannot be read. No run starts
    /// then.</exception>
    public static void StartSolver(IBaseSheetData? sheetHeader, ISolverHandler solverHandler, float timeScale)
    {
        Own.PlayBegan = Run.Clock.RealTime;
        // The numbers are parsed before SolverManager gets anything, so a bad argument leaves it
        // untouched. The invariant culture reads "2.5" alike on every machine.
        var setting = new SolverSetting(RunGroup, Parameter("Levels", "1"))
        {
            playCount = int.Parse(Parameter("PlayCount", "1"), CultureInfo.InvariantCulture),
            allowedMoveMultiplier = float.Parse(Parameter("MoveMultiplier", "3"), CultureInfo.InvariantCulture),
        };
        Run.Clock.Scale = timeScale;
        SolverManager.Instance.SheetHeader = sheetHeader;
        SolverManager.Instance.SetSolverHandler(solverHandler);
        SolverManager.Instance.StartSolver(setting);
    }

    public static void OnEndGame(IBaseSheetData result)
    {
        var playTime = Since(Own.PlayBegan);
        var line = new DefaultSolverWebRequestParameter(
            RunGroup, result.LevelIndex, playTime, result.EndResult, result.InitialMoveCount, result.UsedMoveCount, result.GetValue());
        SolverWebRequest.SendLog(line).Forget();
        WriteLog($"OnEndGame: {playTime.TotalSeconds}");
        // The next play is timed from here, so a pause between plays counts towards the later one.
        Own.PlayBegan = Run.Clock.RealTime;
    }

    public static void OnStopSolver()
    {
        var executionTime = Since(Own.ExecutionBegan);
        // Level 0 and "TOTAL" set this line apart from those of single plays.
        var total = SolverWebRequest.SendLog(new DefaultSolverWebRequestParameter(RunGroup, 0, executionTime, "TOTAL", 0, 0, []));
        WriteLog($"OnEndSolver: {executionTime.TotalSeconds}");
        QuitAfter(total).Forget();
    }

    /// <summary>
    /// The fallback serves only a missing key. "PlayCount=" stores an empty text, which int.Parse
    /// then rejects.
    /// </summary>
    private static string Parameter(string key, string otherwise) => Own.Parameters.GetValueOrDefault(key.ToLowerInvariant(), otherwise);
    private static TimeSpan Since(double began) => TimeSpan.FromSeconds(Run.Clock.RealTime - began);

    private static void Read(IReadOnlyList<string> arguments)
    {
        foreach (string argument in arguments)
        {
            // Exactly one equals sign is required: "Levels=1-20" passes, while "a=b=c" gives three
            // parts and is skipped.
            if (argument.Split('=') is not [var name, var value])
                continue;

            string key = name.ToLowerInvariant();
            // Keys are stored in lower case, as Parameter looks them up, and a repeated key keeps
            // its last value. Foreign keys are stored and logged too, but do not set HasArgument.
            Own.Parameters[key] = value;
            Own.HasArgument |= key is "rungroup" or "levels" or "playcount" or "movemultiplier" or "extraparameter";
        }

        if (HasArgument)
            Prepare();
    }

    /// <summary>
    /// The file name must be set before the first WriteLog, which appends to it. "RunGroup=night"
    /// gives a new file in the folder "night".
    /// </summary>
    private static void Prepare()
    {
        (Own.ExecutionBegan, Own.TempFileName) = (Run.Clock.RealTime, Path.Combine(RunGroup, $"{Run.Random.NewGuid()}.txt"));
        WriteLog($"StartApplication: {Run.Clock.Now}");
        foreach (var (key, value) in Own.Parameters)
            WriteLog($"Parameter: {key}: {value}");

        Run.Outside.WindowSize = (WindowWidth, WindowHeight);
    }

    private static void WriteLog(FormattableString line)
    {
        try
        {
            Directory.CreateDirectory(RunGroup);
            // The line arrives unformatted, so the invariant culture can still apply here and
            // seconds get a decimal point.
            File.AppendAllText(Own.TempFileName, FormattableString.Invariant(line) + "\n");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            // A log file that fails costs only its lines; the run goes on.
            Log.Warning($"The solver's log cannot be written: {error.Message}");
        }
    }

    // Wait for the request, because quitting would cut it off.
    private static async Task QuitAfter(Task request)
    {
        await request;
        Run.Quit();
    }
}
