using Lexiglade.Analytics;
using static Lexiglade.Puzzle.RoreZururo;

namespace Lexiglade.Puzzle;

// The unfinished board. It is saved after every move, since a desktop program may end without warning.
public partial class PlayPage
{
    /// <summary>Whether a level is on the screen whose clear is not saved yet.</summary>
    private bool isBoardOpen;

    /// <summary>The first level is a lesson that always starts anew, and a test play must not touch the player's own board.</summary>
    private bool KeepsSnapshot =>
        !isEditorMode && gameMode != GAME_MODE.NONE && (gameMode, packIndex, levelIndex) is not (GAME_MODE.NORMAL, 0, 0);

    private IEnumerable<ListedWord> AnswerWords => answerBoard.answerObjectList.Select(answer => answer.word);

    protected override void OnPause(bool paused)
    {
        if (!paused)
            return;

        PauseClearInfo();
        SaveData();
    }

    protected override void OnQuit()
    {
        // A window closes without the pause that comes first on a phone.
        PauseClearInfo();
        if (gameMode == GAME_MODE.WEEKEND)
            weekend.ReportQuit();
        else
            SaveData();
    }

    private void SaveData()
    {
        if (!isBoardOpen || !KeepsSnapshot)
            return;

        using var together = Preferences.SaveTogether();
        WordCustomLogger.Instance.SavePlayTime();
        LeftBoards.Save(new GameData
        {
            currPackIndex = packIndex,
            currLevelIndex = levelIndex,
            answerCount = currLevel.answers.Length,
            board = currLevel.board,
            clearAnswerList = [.. AnswerWords.Where(word => word.isClear).Select(word => word.answer)],
            dictionaryList = dictionaryList,
            answerHintCountList = [.. AnswerWords.Select(word => word.hintCount)],
            boardHintCountList = [.. playBoard.boardWordList.Select(word => word.hintCount)],
            magicHintIndexList = playBoard.magicItemIndexList,
            emptyWordIndexList = playBoard.emptyWordIndexList,
        });
    }

    /// <summary>Restores the board that the player has left in this level, if there is one.</summary>
    private void Resume()
    {
        if (!KeepsSnapshot)
            return;

        if (LeftBoards.Open(packIndex, levelIndex) is { } data)
        {
            LoadData(data);
            WordCustomLogger.Instance.ReadySendClearInfo(true);
            return;
        }

        GameData.Init();
        WordCustomLogger.Instance.ResetPlayTime();
    }

    private void LoadData(GameData data)
    {
        if (!Fits(data))
            return;

        dictionaryList.AddRange(data.dictionaryList.Where(word => !string.IsNullOrEmpty(word)));
        foreach (var word in data.clearAnswerList.Select(answer => playBoard.GetBoardWord(answer)!).Distinct())
        {
            // Letters and strokes are invisible until the board opens.
            MarkFound(word, strokeOpacity: 0);
            word.SetLetterColor(Color.White.WithAlpha(0));
            ShowFoundAtOnce(word);
        }

        if (data.answerHintCountList.Count != answerBoard.answerObjectList.Count)
            return;

        LoadHints(AnswerWords, data.answerHintCountList);
        answerBoard.SetDailyHintBg();
        LoadHints(playBoard.boardWordList, data.boardHintCountList);
        playBoard.LoadMagicItem(data.magicHintIndexList);
        playBoard.LoadEmptyWord(data.emptyWordIndexList);
    }

    private bool Fits(GameData data) =>
        data.answerCount == currLevel.answers.Length
        && data.board == currLevel.board
        && data.clearAnswerList.All(answer => currLevel.answers.Contains(answer, StringComparer.OrdinalIgnoreCase));

    private static void LoadHints(IEnumerable<Word> words, List<int> counts)
    {
        foreach (var (word, count) in words.Zip(counts).Where(pair => !pair.First.isClear))
            word.LoadHint(count);
    }
}
