using Lexiglade.Rewards;
using Lexiglade.Store;
using Tessel;
using static Lexiglade.Puzzle.RoreZururo;

namespace Lexiglade.Puzzle;

// What happens when an answer is found. It is saved at once, and then its letters fly to their place.
public partial class PlayPage
{
    private const float LettersLandAfter = .6f, EventEffectLingers = .15f, CoinFlight = .5f;
    private const int PraiseEvery = 3;

    private bool IsRiddleSolved => gameMode == GAME_MODE.WEEKEND && answerBoard.CheckAllClearCurrStep(weekendStep);

    private void ClearAnswer(BoardWord word)
    {
        TZLSound.Play("play_correct");
        CheckMission(word);
        StopNudge();
        dictionaryList.Insert(0, word.answer);
        MarkFound(word, SwipeSprite.FoundOpacity);

        var listed = InList(word);
        listed?.SetClear();
        bool isLast = playBoard.CheckAllClear();
        if (IsRiddleSolved)
            weekend.RiddleSolved(endsBoard: isLast);
        else if (isLast)
            gameState = GAME_STATE.CLEAR;

        if (!isLast && playBoard.CheckNotUseWord())
        {
            playBoard.SetEmptyWord();
            LockWandIfSpent();
        }

        AnswerBlock[] coinTiles = listed is AnswerWord { isCoin: true } coins ? [.. coins.answerBlockList.Skip(coins.hintCount)] : [];
        using (Preferences.SaveTogether())
        {
            if (coinTiles.Length > 0)
                Wallet.Gain(ItemId.Coin, coinTiles.Length, "quest");

            SaveData();
        }

        if (gameState == GAME_STATE.CLEAR || clearAnswerList.Count % PraiseEvery == 0)
            PraiseObject.ShowPraise(flights.Owner);

        StartRoutine(ClearAnswerAnimation(word, listed, coinTiles, isLast));
    }

    private void MarkFound(BoardWord word, float strokeOpacity)
    {
        clearAnswerList.Add(word.answer);
        word.SetClear();
        playBoard.SetSwipeSprite(word, strokeOpacity);
        playBoard.InitSwipeSprite();
    }

    private void ShowFoundAtOnce(BoardWord word)
    {
        if (InList(word) is not { } listed)
            return;

        listed.SetClear();
        answerBoard.ClearAnswerObject(listed, true);
    }

    /// <summary>The entry of this answer in the list above the board. Null in a season that has no list.</summary>
    private ListedWord? InList(BoardWord word) =>
        gameMode == GAME_MODE.WEEKEND ? answerBoard.GetAnswerWord(weekendStep, word.answer) : answerBoard.GetAnswerWord(word.answer);

    private void CheckMission(BoardWord word)
    {
        // The axes carry each other's names: the HORIZONTAL one runs down the screen.
        ReadOnlySpan<(bool Holds, DAILY_MISSIONS Key)> rules =
        [
            (word.answer.Length == 4, DAILY_MISSIONS.WORD4),
            (word.axis == ANSWER_AXIS.HORIZONTAL, DAILY_MISSIONS.VERTICAL4),
            (word.axis == ANSWER_AXIS.VERTICAL, DAILY_MISSIONS.HORIZONTAL4),
            (word.answer.Contains('A', StringComparison.OrdinalIgnoreCase), DAILY_MISSIONS.ANSWER_A10),
            (word.answer.Contains('E', StringComparison.OrdinalIgnoreCase), DAILY_MISSIONS.ANSWER_E10),
        ];
        foreach (var (holds, key) in rules)
        {
            if (holds && !isEditorMode)
                dailyMissionObj.SendKey(key);
        }
    }

    private IEnumerator<Wait> ClearAnswerAnimation(BoardWord word, ListedWord? listed, AnswerBlock[] coinTiles, bool isLast)
    {
        bool holdsTutorial = gameState == GAME_STATE.TUTORIAL_WAIT, endsRiddle = IsRiddleSolved;
        if (listed != null)
        {
            yield return Wait.Seconds(SendLetters(word, listed));
            if (listed.CheckHintUsed() && !IsPictureEvent)
                listed.InitHint();

            answerBoard.ClearAnswerObject(listed, false);
        }

        if (coinTiles.Length > 0)
            yield return Wait.For(FlyCoins(coinTiles));

        if (endsRiddle)
        {
            weekend.RiddleLanded(endsBoard: isLast);
            if (isLast)
                yield break;
        }
        else if (isLast)
        {
            DeactivateLightObj();
            yield return Wait.Seconds(.3);
            EndLevel();
            yield break;
        }

        // Only a tutorial goes on here. In other cases the state must stay, because a popup may have opened while the letters flew.
        SetDictionaryButton(.2f);
        if (holdsTutorial)
            NextTutorialStep();
    }

    /// <returns>After how many seconds the word is shown as found.</returns>
    private float SendLetters(BoardWord word, ListedWord listed)
    {
        if (listed is not EventWord onPicture)
        {
            flights.ToAnswer(word, listed);
            return LettersLandAfter;
        }

        flights.ToPicture(word, onPicture);
        return LetterFlights.ApartToPicture * word.answer.Length + LettersLandAfter + EventEffectLingers;
    }

    /// <summary>Shows coins that are in the wallet already on their way from these tiles.</summary>
    private IEnumerator<Wait> FlyCoins(AnswerBlock[] tiles)
    {
        foreach (var tile in tiles)
            GetItem(ItemId.Coin, tile.Owner.Position, coinBar.target.Position, CoinFlight);

        coinBar.CoinCountAnimation(Wallet.GetItemCount(ItemId.Coin) - coinBar.coin, CoinFlight);
        yield return Wait.Seconds(1);
        coinBar.Set();
    }
}
