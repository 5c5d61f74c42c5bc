using Lexiglade.Analytics;
using Lexiglade.Rewards;
using Lexiglade.Store;
using Tessel;
using static Lexiglade.Puzzle.RoreZururo;

namespace Lexiglade.Puzzle;

// Real words that are not on the list: they fill the star, and a full star pays coins.
public partial class PlayPage
{
    public const int BonusReward = 25;

    /// <summary>From this level on, bonus words need four letters if all the level's answers have that many.</summary>
    private const int LongBonusWordsFrom = 300, ShortWord = 3;

    private bool isBonusWordLengthCheck;

    private void BonusWordLengthCheck() =>
        isBonusWordLengthCheck = levelNumber >= LongBonusWordsFrom && currLevel.answers.All(answer => answer.Length > ShortWord);

    private void TakeBonusWord(string word)
    {
        // A test play shows that the word would count, and earns nothing.
        if (isEditorMode || currLevel.record.bonusWordList.Contains(word.ToUpperInvariant()))
        {
            bonusWordButton.OverlapAnimation();
            ShowKnown();
            return;
        }

        dailyMissionObj.SendKey(DAILY_MISSIONS.BONUSWORD);
        SetBonusWord(word);
    }

    private void SetBonusWord(string word)
    {
        TZLSound.Play("play_bonus_find");
        using var together = Preferences.SaveTogether();
        currLevel.record.bonusWordList.Add(word.ToUpperInvariant());
        currLevel.SaveContext();
        Progress.bonusWordCount = Math.Clamp(Progress.bonusWordCount, 0, BonusWordButton.Goal - 1) + 1;
        bonusWordButton.SetCount();

        // One save empties the star and pays the coins. On the screen the star stays full until the coins have flown.
        bool isFull = Progress.bonusWordCount >= BonusWordButton.Goal;
        if (isFull)
        {
            Progress.bonusWordCount = 0;
            Earn(BonusReward, "Bonus_Word", "quest");
        }

        Root.Data.gameData.SaveContext();
        dictionaryList.Insert(0, word.ToLowerInvariant());
        SaveData();
        SetDictionaryButton(.2f);
        flights.ToBonus(playBoard.selectedLetterBlockList, bonusWordButton);
        StartRoutine(CoBonusWordAnimation(word, isFull));
    }

    private void Earn(int coins, string reason, string source)
    {
        WordCustomLogger.SendCoinsEarned(reason, coins, packIndex, levelIndex);
        Wallet.Gain(ItemId.Coin, coins, source);
    }

    private IEnumerator<Wait> CoBonusWordAnimation(string word, bool isFull)
    {
        bool isFirstEver = TakeLesson("Tutorial_BonusWord");
        if (!isFirstEver && !isFull)
            yield break;

        gameState = GAME_STATE.WAIT;
        yield return Wait.Seconds(LettersLandAfter);
        if (!isFull)
        {
            TeachBonusWords(word);
            yield break;
        }

        TZLSound.Play("play_bonus_full");
        bonusWordButton.GetReward(coinBar, isFirstEver ? () => TeachBonusWords(word) : ResumePlay);
    }

    private static void ResumePlay() => gameState = GAME_STATE.PLAY;
}
