using Lexiglade.Analytics;
using Lexiglade.Store;
using Tessel;
using static Lexiglade.Puzzle.RoreZururo;

namespace Lexiglade.Puzzle;

// Wand, magnifier and bulb: how a use is paid, and what it does.
public partial class PlayPage
{
    private const float MarkedWordFoundAfter = 1.5f;

    /// <summary>The button under the turning light.</summary>
    private ItemButton? litButton;

    private BoardWord? MagnifierTarget =>
        gameMode == GAME_MODE.WEEKEND ? playBoard.GetBoardWordUseHint(weekendStep) : playBoard.GetBoardWordUseHint();

    private Word? BulbTarget =>
        gameMode == GAME_MODE.WEEKEND ? answerBoard.GetAnswerWordUseHint(weekendStep) : answerBoard.GetAnswerWordUseHint();

    /// <summary>Whether a booster that has nothing to do now may be useful on the next board of the weekend game.</summary>
    private static bool MoreBoardsFollow => gameMode == GAME_MODE.WEEKEND && ClearWeekendMode();

    public void FreeMagicHint() => MagicHint(isGift: true);
    public void FreeBoardHint() => BoardHint(isGift: true);
    public void FreeAnswerHint() => AnswerHint(isGift: true);

    private void MagicHint(bool isGift = false)
    {
        if (playBoard.CheckNotUseWord())
            Use(wandButton, isGift, CoMagicHintAnimation());
    }

    private void BoardHint(bool isGift = false)
    {
        if (MagnifierTarget is { } word)
            Use(magnifierButton, isGift, CoBoardHintAnimation(word));
    }

    private void AnswerHint(bool isGift = false)
    {
        if (BulbTarget is { } word)
            Use(bulbButton, isGift, CoAnswerHintAnimation(word));
    }

    /// <param name="effect">Applies the booster. Its first step changes the board, so that one save holds the change and the price.</param>
    private void Use(ItemButton button, bool isGift, IEnumerator<Wait> effect)
    {
        playBoard.EndSwipe();
        StopNudge();
        using var together = Preferences.SaveTogether();
        if (!isGift && !button.isFree && !Pay(button.Booster))
        {
            AskForCoins();
            return;
        }

        if (!isGift)
            button.Rest();

        TZLSound.Play(button.Booster.Sound);
        button.SetButton();
        button.StopShake();
        coinBar.Set();
        StartRoutine(effect);
        SaveData();
    }

    private static bool Pay(Booster booster)
    {
        if (Wallet.GetItemCount(booster.Item) > 0)
            return Spend(booster.Item, 1);

        if (Wallet.GetItemCount(ItemId.Coin) < booster.Price)
            return false;

        // The economy log shows a booster that was bought and used at once.
        WordCustomLogger.Instance.TxIDFixAndInstLog(() =>
        {
            Spend(ItemId.Coin, booster.Price);
            Wallet.Gain(booster.Item, 1);
            Wallet.Use(booster.Item, 1);
        });
        return true;
    }

    private static bool Spend(string item, int count) =>
        gameMode == GAME_MODE.WEEKEND ? WeekendStake.Use(item, count) : Wallet.Use(item, count);

    private void AskForCoins()
    {
        OpenShop();
        ShopPopup.ReportLackOfCoins(chanceLogger);
    }

    private IEnumerator<Wait> CoMagicHintAnimation()
    {
        playBoard.MagicItem();
        if (LockWandIfSpent())
            DeactivateLightObj();

        playBoard.SetMagicEffect(false);
        yield return Wait.NextFrame;
        playBoard.SetMagicEffect(true);
    }

    private IEnumerator<Wait> CoBoardHintAnimation(BoardWord word)
    {
        word.UseHint(false);
        if (!MoreBoardsFollow && playBoard.GetBoardWordUseHint() == null)
        {
            magnifierButton.Lock();
            DeactivateLightObj();
        }

        if (word.CheckHintClear())
            yield return Wait.For(FindMarkedWord(word));
    }

    /// <summary>Finds a word whose letters are all marked, as soon as no popup is open and no swipe is under way.</summary>
    private IEnumerator<Wait> FindMarkedWord(BoardWord word)
    {
        yield return Wait.Seconds(MarkedWordFoundAfter);
        yield return Wait.Until(() => gameState == GAME_STATE.PLAY && IsBare && !playBoard.isSwipe);

        // In the weekend game, the next board may have replaced the word's board meanwhile.
        if (word.CheckHintClear() && playBoard.boardWordList.Contains(word))
            ClearAnswer(word);
    }

    private IEnumerator<Wait> CoAnswerHintAnimation(Word word)
    {
        word.UseHint(false);
        if (gameMode == GAME_MODE.DAILY)
            answerBoard.SetDailyHintBg();

        if (word is AnswerWord { isCoin: true } coins)
        {
            // Keep this misspelling, because the logs use it.
            Earn(1, "Coin_Level", "quset");
            StartRoutine(FlyCoins([coins.answerBlockList[word.hintCount - 1]]));
        }

        yield return Wait.Seconds(1);
        if (!MoreBoardsFollow && LockBulbIfSpent())
            DeactivateLightObj();
    }

    private bool LockWandIfSpent() => LockIf(wandButton, !playBoard.CheckNotUseWord());

    private bool LockBulbIfSpent() => LockIf(bulbButton, answerBoard.GetAnswerWordUseHint() == null);

    private static bool LockIf(ItemButton button, bool isSpent)
    {
        if (isSpent)
            button.Lock();

        return isSpent;
    }

    private void SetLightObj(ItemButton button)
    {
        litButton = button;
        lightObj.At(button.Owner.AnchoredPosition.X, 0).Active = true;
    }

    private void DeactivateLightObj() => (litButton, lightObj.Active) = (null, false);
}
