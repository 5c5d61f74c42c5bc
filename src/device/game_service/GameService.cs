namespace Lexiglade.Device;

/// <summary>Stands in for the phone's game service. Signs in without asking, and stores best scores and progress in a file.</summary>
public static class GameService
{
    private const string Service = "game-service";
    private const double Complete = 100;

    public sealed record Leaderboard(string id, string title);

    /// <param name="image">The name of a sprite.</param>
    public sealed record AchievementDescription(
        string id, string title, string? image, string achievedDescription, string unachievedDescription, bool hidden, int points);

    private sealed class Results
    {
        public Dictionary<string, long> Scores { get; init; } = [];
        public Dictionary<string, double> Progress { get; init; } = [];
    }

    private sealed class State
    {
        public bool IsSignedIn, HasDebugLog;

        public Results Results => field ??= DeviceFile.Read<Results>(Service);
    }

    /// <summary>Whether the player has signed in during this run.</summary>
    public static bool IsSignedIn => Own.IsSignedIn;

    /// <summary>Whether a phone's game service would print its own log. This one prints none.</summary>
    public static bool HasDebugLog { get => Own.HasDebugLog; set => Own.HasDebugLog = value; }

    private static State Own => Run.State<State>();
    private static bool Fails => Run.Outside.Mode<GameServiceMode>().Fails;

    public static void SignIn(Action<bool> done) => Answer.Later(() => done(Own.IsSignedIn = !Fails));

    public static void ReportScore(string board, long score, Action<bool> done) =>
        Keep(kept => kept.Scores[board] = Math.Max(score, kept.Scores.GetValueOrDefault(board, score)), done);

    /// <param name="progress">In per cent.</param>
    public static void ReportProgress(string id, double progress, Action<bool> done) =>
        Keep(kept => kept.Progress[id] = Math.Min(Complete, double.MaxNumber(progress, kept.Progress.GetValueOrDefault(id))), done);

    /// <param name="boards">Used for the titles. A score on another leaderboard is listed with its id.</param>
    public static void ShowLeaderboards(IEnumerable<Leaderboard> boards, Action closed) => new ScoreSheet("Best scores",
    [
        .. Own.Results.Scores.Select(best => (
            boards.FirstOrDefault(board => board.id == best.Key)?.title ?? best.Key, FormattableString.Invariant($"{best.Value:N0}"))),
    ], closed).Open();

    public static void ShowAchievements(IEnumerable<AchievementDescription> achievements, Action closed) => new ScoreSheet("Achievements",
    [
        .. from reached in Own.Results.Progress
           let known = achievements.FirstOrDefault(achievement => achievement.id == reached.Key)
           where known is not { hidden: true } || reached.Value >= Complete
           select (known?.title ?? reached.Key, FormattableString.Invariant($"{Math.Floor(reached.Value)} %")),
    ], closed).Open();

    private static void Keep(Action<Results> note, Action<bool> done)
    {
        bool isTaken = IsSignedIn && !Fails;
        if (isTaken)
            note(Own.Results);

        bool isKept = isTaken && DeviceFile.Write(Service, Own.Results);
        Answer.Later(() => done(isKept));
    }
}
