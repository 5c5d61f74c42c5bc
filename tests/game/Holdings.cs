using Lexiglade.Accounts;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Lexiglade.Store;
using Q7RPlatform.Giftwell;
using Tessel;

namespace Lexiglade.Tests;

/// <summary>The levels, coins, boosters and found words that a player has on one device.</summary>
internal sealed class Holdings
{
    private const int MovesOfMercy = 40;

    private static readonly string[] Goods = ["coin", "magic", "board", "answer"];

    private readonly int[] goods = new int[Goods.Length];
    private readonly Dictionary<LevelInfo, int> foundWords = [];

    /// <summary>The year that the game drops next, of the daily puzzles and of the seasons. Null while it keeps all years.</summary>
    private readonly KeptYear?[] leaving = [null, null];

    /// <summary>How many levels are cleared: of the chapters, and of all years' daily puzzles and seasons.</summary>
    private int[] levels = [0, 0, 0];

    private int mercy;

    public Holdings(HeadlessHost host)
    {
        host.Watching += CountGoods;
        CountGoods();
    }

    public static bool IsLoaded => Director.InitEnd && Wallet.IsValid();

    /// <summary>The player has found some words of a level, but not all.</summary>
    public static bool IsOnBegunBoard => FoundWords is { Found: > 0 } board && board.Found < board.All;

    /// <summary>The coins and boosters that the player has spent on the running time of a weekend game.</summary>
    public static ItemInfo[] Stake => StoredRecord.Read<ItemInfo[]>("WEEKEND_STAKE") ?? [];

    /// <summary>The found and all words of the open level. Null on other pages, and in the first level, which always starts anew.</summary>
    private static (int Found, int All)? FoundWords =>
        TZLPageManager.CurrentPage is PlayPage { TakesSwipes: true, playBoard.boardWordList: var words }
        && (RoreZururo.gameMode, RoreZururo.GetCurrLevelInfo()) is (GAME_MODE.NORMAL, not (0, 0))
            ? (words.Count(word => word.isClear), words.Count)
            : null;

    /// <summary>The cleared levels of daily puzzles and seasons, which belong to a year. A wrong clock must not lose them.</summary>
    public int YearlyLevels => levels[1] + levels[2];

    /// <summary>Allows losses for some moves, because the player chose another copy, or the disk was full.</summary>
    public void Forgive()
    {
        mercy = MovesOfMercy;
        foundWords.Clear();
    }

    /// <summary>Call this after a new start. The game must then have given back what was paid for time that still ran.</summary>
    public void Expect(ItemInfo[] stake)
    {
        foreach (var paid in stake)
            goods[Goods.IndexOf(paid.itemId!)] += paid.itemCount;
    }

    /// <summary>Returns the losses since the last move.</summary>
    public IEnumerable<string> Check()
    {
        bool isForgiven = mercy-- > 0;
        if (!IsLoaded)
            return [];

        string[] losses = [.. LostGoods(), .. LostWords()];
        return isForgiven ? [] : losses;
    }

    private IEnumerable<string> LostGoods()
    {
        YearlyProgress[] yearly = [RoreZururo.DailyYears, new("EVENT_OTHER_YEARS", Root.Data.events)];
        foreach (var (i, years) in yearly.Index())
            levels[i + 1] -= DroppedFrom(years, ref leaving[i]);

        int[] levelsNow = [Director.GetClearCount(), .. yearly.Select(years => years.Others.Sum(Cleared) + Cleared(years.States))];
        int[] goodsNow = [.. Goods.Select(Wallet.GetItemCount)];
        if (levelsNow.Concat(goodsNow).Zip(levels.Concat(goods)).Any(pair => pair.First < pair.Second))
        {
            yield return $"Lost: levels {string.Join(' ', levels)} to {string.Join(' ', levelsNow)}, "
                + $"goods {string.Join(' ', goods)} to {string.Join(' ', goodsNow)}";
        }

        levels = levelsNow;
        goodsNow.CopyTo(goods, 0);
    }

    /// <summary>Returns the cleared levels of a year that the game has dropped, because the clock has been in too many years.</summary>
    private static int DroppedFrom(YearlyProgress years, ref KeptYear? leaving)
    {
        var (last, others) = (leaving, years.Others);
        leaving = others.Count == YearlyProgress.YearsKept ? others[0] : null;
        return last == null || last.Year == Run.Clock.Now.Year || others.Any(year => year.Year == last.Year) ? 0 : Cleared(last);
    }

    private static int Cleared(KeptYear year) => Cleared(year.States);
    private static int Cleared(int[]?[]? states) => states?.Sum(pack => pack?.Count(state => state == ProgressState.Cleared)) ?? 0;

    private IEnumerable<string> LostWords()
    {
        // A cleared level begins anew.
        var level = RoreZururo.GetCurrLevelInfo();
        if (TZLPageManager.CurrentPage is PlayPage { playBoard.boardWordList: var words } && words.TrueForAll(word => word.isClear))
            foundWords.Remove(level);

        if (FoundWords is not var (found, _))
            yield break;

        if (found < foundWords.GetValueOrDefault(level))
            yield return $"Lost: of {foundWords[level]} found words in {level} there are {found}";

        foundWords[level] = found;
    }

    // The wallet reports all that is earned or spent once it has loaded. Goods that go missing without a report are lost.
    private void CountGoods() => Wallet.itemChangedCallback += (item, amount) =>
    {
        if (Director.InitEnd && Goods.IndexOf(item.id) is >= 0 and var good)
            goods[good] += amount;
    };
}
