/*
 * Runs callbacks once per period, with the last run kept in preferences by each PeriodicCondition.
 * Add registers a callback, Start begins a coroutine, and that calls Check at once and then after
 * each wait. The conditions belong to the state of the current run.
 */
using Q7RPlatform.Core;

namespace Lexiglade.Analytics;

/// <summary>Calls back once a period, across restarts.</summary>
public static class PeriodicTimer
{
    private const double SecondsBetweenChecks = 10;

    private sealed class State
    {
        public readonly OrderedDictionary<string, PeriodicCondition> conditions = [];
    }

    private static OrderedDictionary<string, PeriodicCondition> Conditions => Run.State<State>().conditions;

    /// <summary>Ignores seconds, so periods that differ only in their seconds have the same key.</summary>
    public static string PeriodToKey(TimeSpan period) => $"PC_{period.Days}_{period.Hours}_{period.Minutes}";

    public static void Add(TimeSpan period, Action callback)
    {
        string key = PeriodToKey(period);
        // Periods with the same key share the first condition and its period: 1 day and 1 day 30
        // seconds both give PC_1_0_0, and both callbacks then run after exactly 1 day.
        Conditions.TryAdd(key, new PeriodicCondition(key, period));
        Conditions[key].OnTimeCallback += callback;
    }

    public static void Start() => TaskManager.StartCoroutine(Loop());

    public static void Check()
    {
        // Counts by index, because a callback may call Add, and changing the dictionary would
        // break a foreach.
        for (int i = 0; i < Conditions.Count; i++)
            Log.Guard(Conditions.GetAt(i).Value.Check);
    }

    private static IEnumerator<Wait> Loop()
    {
        while (true)
        {
            Check();
            yield return Wait.Seconds(SecondsBetweenChecks);
        }
    }
}
