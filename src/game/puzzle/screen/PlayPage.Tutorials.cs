using Lexiglade.Events;
using Lexiglade.Shell;
using Lexiglade.Store;
using static Lexiglade.Puzzle.RoreZururo;

namespace Lexiglade.Puzzle;

// The lessons: a dark curtain covers everything except one thing, and the fox explains this thing.
public partial class PlayPage
{
    private const int CoinLessonLevel = 26, CoinLessonWord = 2, FreeBoosters = 3;
    private const string NotShown = "NONE", Shown = "Completed";

    /// <summary>Which answer the swipe lesson asks for; -1 outside it.</summary>
    private int tutorialStep = -1;

    /// <summary>The thing in front of the curtain, and the action that puts it back.</summary>
    private (Component Thing, Action PutBack)? lesson;

    internal static void SetLesson(string key, bool isTaken) => Preferences.Set(key, isTaken ? Shown : NotShown);

    /// <summary>Returns true only at the first call for a lesson. A lesson counts as given from its start.</summary>
    private static bool TakeLesson(string key)
    {
        if (Preferences.Get(key, NotShown) != NotShown)
            return false;

        SetLesson(key, isTaken: true);
        Preferences.Save();
        return true;
    }

    private void TutorialCheck(int level)
    {
        if (level == 1)
            TeachSwiping();
        else if (itemButtons.FirstOrDefault(button => button.Booster.Level == level) is { } button)
            IntroduceBooster(button);
        else if (level == CoinLessonLevel && isCoinMode && TakeLesson("Tutorial_CoinMode"))
            TeachCoinWord();
    }

    private void EventTutorialCheck(int level)
    {
        // On a board that was left unfinished, the lesson's word may be found already.
        if (level != 1 || Season != EVENT_TYPE.VALENTINE || playBoard.boardWordList[0].isClear)
            return;

        // The picture stays in front of the curtain too, because the lesson shows that its things are the words.
        Lift(answerBoard);
        TeachSwiping(afterwards: lesson?.PutBack);
    }

    private void TeachSwiping(Action? afterwards = null)
    {
        (gameState, tutorialStep) = (GAME_STATE.TUTORIAL_PLAY, 0);
        Lift(playBoard, afterwards);
        tutorial.Darken();
        SetTutorialAnimation();
    }

    private void SetTutorialAnimation(float delay = 0)
    {
        var word = playBoard.boardWordList[tutorialStep];
        string answer = word.answer.ToUpperInvariant();
        string request = tutorialStep == 0 ? $"Swipe the word \"{answer}\"" : $"Now, swipe diagonally \"{answer}\"";
        var (first, last) = (word.BlockOf(0).Owner.Position, word.BlockOf(answer.Length - 1).Owner.Position);
        var thing = IsPictureEvent ? answerBoard.answerObjectList[tutorialStep].Owner : null;
        tutorial.ShowSwipe(request, first, last, currLevel.size, delay, thing);
    }

    private void UpdateSwipeTutorial()
    {
        if (Input.PointerDown)
        {
            playBoard.InitSwipe();
            tutorial.HideSwipe();
        }

        if (playBoard.isSwipe)
            playBoard.FollowPointerFreely(Input.PointerPosition);

        if (Input.PointerUp)
            ReleaseInTutorial();
    }

    private void ReleaseInTutorial()
    {
        string letters = playBoard.GetSelectedWord();
        var word = playBoard.GetBoardWord(letters);
        if (word == playBoard.boardWordList[tutorialStep])
        {
            AcceptInTutorial(word);
            return;
        }

        if (word is { isClear: true })
            ShowKnown();
        else
            Refuse(letters);

        playBoard.EndSwipe();
        SetTutorialAnimation();
    }

    private void AcceptInTutorial(BoardWord word)
    {
        // The lesson of level 1 has a second word. The curtain gets lighter in between, so that the player sees the first word land.
        if (tutorialStep == 0 && gameMode == GAME_MODE.NORMAL)
            tutorial.Lighten();
        else
            InitTutorial();

        gameState = GAME_STATE.TUTORIAL_WAIT;
        ClearAnswer(word);
        playBoard.EndSwipe();
    }

    private void NextTutorialStep()
    {
        if (lesson == null)
        {
            ResumePlay();
            return;
        }

        (gameState, tutorialStep) = (GAME_STATE.TUTORIAL_PLAY, tutorialStep + 1);
        SetTutorialAnimation(delay: .5f);
    }

    private void IntroduceBooster(ItemButton button)
    {
        using var together = Preferences.SaveTogether();
        if (!TakeLesson(button.Booster.LessonKey))
        {
            SetLightObj(button);
            return;
        }

        Wallet.Gain(button.Booster.Item, FreeBoosters);
        button.SetButton();
        button.TutorialAnimation();
        bonusWordButton.Owner.TweenScale(0, .3);
        gameState = GAME_STATE.TUTORIAL_BUTTON;
        tutorial.ShowBooster(button.Owner, button.Booster.Lesson);
        lesson = (button, PutBack);

        void PutBack()
        {
            button.StopTutorialAnimation();
            button.Owner.SetParent(buttonRoot);
            bonusWordButton.Owner.TweenScale(1, .3);
            if (!button.isLock)
                SetLightObj(button);
        }
    }

    private void TeachBonusWords(string word)
    {
        gameState = GAME_STATE.TUTORIAL_BUTTON;
        bonusWordButton.TutorialAnimation();
        tutorial.ShowStar(
            bonusWordButton.Owner,
            $"<line-height=45>You’ve found a bonus word,\n<size=40><color=#009DFF>{word.ToUpperInvariant()}</color></size>.\n"
            + "Find more bonus words\nto get rewards!");
        lesson = (bonusWordButton, PutBack);

        void PutBack()
        {
            bonusWordButton.StopTutorialAnimation();
            bonusWordButton.Owner.SetParent(buttonRoot);
        }
    }

    private void TeachCoinWord()
    {
        gameState = GAME_STATE.TUTORIAL_BUTTON;
        var word = answerBoard.answerObjectList[CoinLessonWord];
        Lift(word, answerBoard.InitTutorial);
        answerBoard.SetTutorial();
        tutorial.ShowAnswer(word.Owner.Position, "<size=45>Find the word with\n<color=#009DFF>Special Coins!</color></size>");
    }

    /// <summary>Brings a piece of the boards in front of the curtain until the lesson ends.</summary>
    private void Lift(Component thing, Action? afterwards = null)
    {
        var ownPiece = thing.Owner.Add(new Canvas { Order = 0 });
        thing.Owner.Depth = Stacking.Depth.Lit;
        lesson = (thing, PutBack);

        void PutBack()
        {
            ownPiece.Remove();
            thing.Owner.Depth = 0;
            afterwards?.Invoke();
        }
    }

    private void EndTutorial()
    {
        playBoard.EndSwipe();
        InitTutorial();
        ResumePlay();
    }

    private void InitTutorial()
    {
        lesson?.PutBack();
        (lesson, tutorialStep) = (null, -1);
        tutorial.Hide();
        InitRemoveAds();
    }
}
