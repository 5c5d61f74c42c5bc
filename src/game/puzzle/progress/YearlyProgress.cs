using Newtonsoft.Json;
using Q7RModule.SimpleJsonBase;

namespace Lexiglade.Puzzle;

/// <summary>Progress that begins anew each year: the daily puzzles, or the levels of the seasonal events.</summary>
/// <remarks>
/// The store holds the entries of one year under their own keys, and those of other years together under <paramref name="OtherYearsKey"/>.
/// So a start with a wrong clock loses nothing and pays nothing twice.
/// </remarks>
/// <param name="Packs">Their records, and those of their levels, go with the year.</param>
/// <param name="Prefixes">Other entries whose keys begin like this go with the year too.</param>
internal sealed record YearlyProgress(string OtherYearsKey, Data.Pack[] Packs, params string[] Prefixes)
{
    /// <summary>How many other years are kept. The year that the clock left longest ago is dropped first.</summary>
    public const int YearsKept = 5;

    private const string NoYears = "[]";

    /// <summary>The other years, in the order in which the clock left them.</summary>
    public IReadOnlyList<KeptYear> Others
    {
        get
        {
            try
            {
                return [.. (SimpleJsonConverter.Deserialize<KeptYear?[]>(Preferences.Get(OtherYearsKey, NoYears)) ?? []).OfType<KeptYear>()];
            }
            catch (JsonException error)
            {
                Log.Error($"YearlyProgress : {OtherYearsKey} is unreadable, the progress of other years is lost : {error.Message}");
                return [];
            }
        }
    }

    /// <summary>The <see cref="ProgressState"/> of each level of the year that the store holds, by pack.</summary>
    public int[][] States => [.. Packs.Select(pack => pack.levels.Select(level => level.record.state).ToArray())];

    /// <summary>Makes the store hold the entries of this year, of which a new year has none.</summary>
    /// <param name="held">The year whose entries the store holds; null if none is noted.</param>
    /// <param name="note">Notes that the store holds this year. Saved together with the entries.</param>
    public void Enter(int? held, Action note)
    {
        int year = Run.Clock.Now.Year;
        bool isOldStore = !Preferences.Has(OtherYearsKey);
        if (held == year && !isOldStore)
            return;

        using var together = Preferences.SaveTogether();
        note();
        if (isOldStore)
            Preferences.Set(OtherYearsKey, NoYears);

        // Before other years were kept, a start with the clock ahead noted that year, and this year's entries went on under it.
        bool isNotedWrongly = isOldStore && held > year;
        if (held is { } left && left != year && !isNotedWrongly)
            Change(left, year);
    }

    /// <summary>Adds what another copy of the progress holds of another year. No level that is solved in either copy is lost.</summary>
    public void Add(int year, int[]?[]? states)
    {
        var years = Others;
        var kept = years.FirstOrDefault(each => each.Year == year);
        int[][] joined = [.. Packs.Index().Select(pack => pack.Item.levels.Index().Select(level => Math.Max(
            KeptYear.StateIn(states, pack.Index, level.Index), KeptYear.StateIn(kept?.States, pack.Index, level.Index))).ToArray())];
        Save(years.Where(each => each.Year != year).Append(new KeptYear(year, joined, kept?.Entries)));
    }

    private void Change(int from, int to)
    {
        var years = Others;
        var back = years.FirstOrDefault(each => each.Year == to);
        string[] others = [.. Preferences.Keys.Where(key => Prefixes.Any(prefix => key.StartsWith(prefix, StringComparison.Ordinal)))];
        var entries = others.Concat(UsedRecords()).Where(Preferences.Has).ToDictionary(key => key, key => Preferences.Find(key)!);
        Save(years.Where(each => each.Year != from && each.Year != to).Append(new KeptYear(from, States, entries)));

        foreach (string key in others.Concat(Packs.SelectMany(pack => pack.levels.Select(level => level.key).Append(pack.key))))
            Preferences.Delete(key);

        foreach (var (key, value) in back?.Entries ?? [])
        {
            if (value is long number)
                Preferences.Set(key, (int)number);
            else
                Preferences.Set(key, value as string);
        }

        foreach (var (packIndex, pack) in Packs.Index())
        {
            pack.LoadContext();
            foreach (var (levelIndex, level) in pack.levels.Index())
            {
                level.LoadContext();
                if (KeptYear.StateIn(back?.States, packIndex, levelIndex) is not ProgressState.Locked and var state)
                    level.SaveState(state);
            }
        }
    }

    private void Save(IEnumerable<KeptYear> years) =>
        Preferences.Set(OtherYearsKey, SimpleJsonConverter.Serialize(years.Where(each => !each.IsEmpty).TakeLast(YearsKept).ToArray()));

    /// <summary>The keys of the records that hold more than a state. Nobody needs the bonus words of a cleared level.</summary>
    private IEnumerable<string> UsedRecords()
    {
        var packs = Packs.Where(pack => pack.record.state != ProgressState.Locked);
        var levels = Packs.SelectMany(pack => pack.levels)
            .Where(level => level.record.state != ProgressState.Cleared && level.record.bonusWordList.Count > 0);
        return packs.Select(pack => pack.key).Concat(levels.Select(level => level.key));
    }
}
