using System.Runtime.CompilerServices;
using Q7RPlatform.Core;

namespace Lexiglade.Rewards;

/// <summary>The game's reminders. None is scheduled so far: requests are accepted and go no further than <see cref="Requested"/>.</summary>
public static class LocalPush
{
    private sealed class State
    {
        public readonly Multicast<Action<string>> Requested = new();
    }

    /// <summary>Raised with the name of each operation that is asked for.</summary>
    public static event Action<string> Requested
    {
        add => Run.State<State>().Requested.Add(value);
        remove => Run.State<State>().Requested.Remove(value);
    }

    public static void DailyPush() => Accept();
    public static void DailyPushDelete() => Accept();
    public static void RegisterDailyPush() => Accept();
    public static void UnregisterDailyPush() => Accept();
    public static void DeletePush() => Accept();
    public static void DailyRewardPush() => Accept();
    public static void DormantPush() => Accept();
    public static void WeekendPlayPush() => Accept();

    private static void Accept([CallerMemberName] string operation = "") => Run.State<State>().Requested.Handlers?.Invoke(operation);
}
