using Lexiglade.Puzzle;
using Tessel;

namespace Lexiglade.Rewards;

/// <summary>Lists the bonus words found on the level, and shows how far it is to the next payout.</summary>
public sealed partial class BonusWordPopup : TZLPopupHandler
{
    private const int LinesInSight = 5;

    /// <param name="param">{ pack index, level index } of the level on the board; without it, the list stays as it was.</param>
    public override void OnWillEnter(object? param)
    {
        if (param is object[] and [int pack, int level])
            wordsText.Value = string.Join(", ", FoundOn(pack, level));

        int count = Root.Data.gameData.record.bonusWordCount;
        progress.Share = (float)count / BonusWordButton.Goal;
        progress.Label.Value = $"{count} / {BonusWordButton.Goal}";
        emptyNote.Active = wordsText.Value == "";

        list.Enabled = wordsText.LineCount > LinesInSight;
        list.Content.SizeDelta = new Vector2(0, list.Enabled ? wordsText.LineCount * LineHeight + 2 * ListMargin : 0);
        list.Content.At(0, 0);
    }

    /// <summary>Returns the bonus words that were found on a level. The weekend game stores none.</summary>
    private static List<string> FoundOn(int pack, int level)
    {
        var packs = RoreZururo.gameMode switch
        {
            GAME_MODE.NORMAL => Root.Data.packs,
            GAME_MODE.DAILY => Root.Data.daily,
            GAME_MODE.EVENT => Root.Data.events,
            _ => [],
        };
        return packs.ElementAtOrDefault(pack)?.levels.ElementAtOrDefault(level)?.record.bonusWordList ?? [];
    }
}
