using Lexiglade.Shell;
using Q7RModule.Core;
using Tessel;
using static Lexiglade.Puzzle.RoreZururo;

namespace Lexiglade.Puzzle;

// The swipe over the board, and what happens with the selected letters when it ends.
public partial class PlayPage
{
    private int swipeCount;

    /// <summary>Whether nothing lies over the page. <see cref="gameState"/> is not enough, because some popups do not change it.</summary>
    private bool IsBare => InputEnabled && TZLPopupManager.CurrentPopup == null && PopupUtility.IsNoPopup && !ScreenLock.IsAnyLock;

    /// <summary>Whether the player can begin a swipe now.</summary>
    internal bool TakesSwipes => gameState is GAME_STATE.PLAY or GAME_STATE.TUTORIAL_PLAY && IsBare;

    protected override void OnUpdate()
    {
        FollowAds();
        playBoard.FollowMouse(isReady: gameState == GAME_STATE.PLAY && IsBare && Input.PointerHovers);
        if (gameMode == GAME_MODE.WEEKEND)
            weekend.Step(IsBare && Input.Modal == null);

        switch (gameState)
        {
            case GAME_STATE.PLAY when IsBare:
                UpdatePlay();
                break;
            case GAME_STATE.TUTORIAL_PLAY or GAME_STATE.TUTORIAL_BUTTON when Input.UseBack():
                EndTutorial();
                TZLSound.Play("btn");
                break;
            case GAME_STATE.TUTORIAL_PLAY when IsBare:
                UpdateSwipeTutorial();
                break;
            case GAME_STATE.PLAY or GAME_STATE.TUTORIAL_PLAY when playBoard.isSwipe:
                BreakOffSwipe();
                break;
            case GAME_STATE.POPUP:
                gameState = GAME_STATE.WAIT;
                playBoard.EndSwipe();
                break;
        }
    }

    private void UpdatePlay()
    {
        if (Input.UseBack())
        {
            ButtonAction("Setting");
            TZLSound.Play("btn");
            return;
        }

        if (Input.PointerDown)
            playBoard.InitSwipe();

        if (playBoard.selectedLetterBlockList.Count > 0)
            PraiseObject.MakeWay();

        // Follow the pointer in the frame of its release too: a quick player reaches the last letter and lets go between two frames.
        if (playBoard.isSwipe && playBoard.FollowPointer(Input.PointerPosition))
            inputTime = 0;

        if (Input.PointerUp)
            Release();

        UxaItemHintCheck();
    }

    /// <summary>Ends the swipe, because something covers the page, which would not notice when the pointer is released.</summary>
    private void BreakOffSwipe()
    {
        playBoard.EndSwipe();
        if (gameState == GAME_STATE.TUTORIAL_PLAY)
            SetTutorialAnimation();
    }

    private void Release()
    {
        string letters = playBoard.GetSelectedWord();
        if (BoardWordOf(letters) is { } word)
            TakeAnswer(word);
        else if (Vocabulary.IsExtraWord(letters, isBonusWordLengthCheck))
            TakeBonusWord(letters);
        else if (Refuse(letters))
            wrongCount++;

        playBoard.EndSwipe();
        swipeCount++;
    }

    private BoardWord? BoardWordOf(string letters) =>
        gameMode == GAME_MODE.WEEKEND ? playBoard.GetBoardWord(weekendStep, letters) : playBoard.GetBoardWord(letters);

    private void TakeAnswer(BoardWord word)
    {
        if (!word.isClear)
        {
            ClearAnswer(word);
            return;
        }

        answerBoard.OverlapAnimation(word.answer);
        ShowKnown();
    }

    /// <summary>Shows that the selected letters are a word that was found before.</summary>
    private void ShowKnown()
    {
        TZLSound.Play("play_already");
        playBoard.SelectedLetterListOverlapAnimation();
    }

    /// <summary>Shows that the selected letters are no word. Returns false for a mere tap, which is no mistake.</summary>
    private bool Refuse(string letters)
    {
        if (letters.Length <= 1)
            return false;

        TZLSound.Play("play_wrong");
        playBoard.FailInputArea();
        playBoard.SelectedLetterListFailAnimation();
        return true;
    }
}
