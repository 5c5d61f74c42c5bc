using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Puzzle;

/// <summary>The clue and the answers above the board. This file holds the rows of a normal level, and all that the modes share.</summary>
public sealed partial class AnswerBoard : Component
{
    /// <summary>In these chapters the third word carries the coins, in the others the third from the end.</summary>
    private const int FirstEarlyCoinPack = 3, LastEarlyCoinPack = 8;

    private AnswerObject? coinObject;

    /// <summary>Raised with a found word that the player taps to look it up.</summary>
    public event Action<string>? WordTapped;

    /// <summary>The answers in reading order. Saved hints have the same order.</summary>
    public List<AnswerObject> answerObjectList { get; } = [];

    private IEnumerable<ListedWord> Words => answerObjectList.Select(answer => answer.word);

    /// <summary>Clears the list for the next level. Nothing of it shows before the <see cref="Opening"/>.</summary>
    public void Init()
    {
        StopRoutines();
        Tweens.Kill(panel);
        Tweens.Kill(content);
        panel.At(0, Height).Scaled(0);
        content.Opacity = 1;
        vellum.Owner.Active = dailyBg.Owner.Active = dailyText.Owner.Active = false;
        clearConfetti.Clear();
        coinObject = null;
        InitEvent();
        InitWeekend();
        Pooled.ReleaseAll(answerObjectList);
    }

    public void SetNormalBoard(string clue, IEnumerable<string> answers)
    {
        var rows = new AnswerRows(answers);
        Begin(clue, vellum, rows.ShownScale);
        foreach (var (answer, place) in rows.Places())
            AddAnswer(place).SetNormal(answer);

        StartRoutine(PrepareTiles());
    }

    public void SetCoinAnswerObject(int packIndex)
    {
        bool isEarly = packIndex is >= FirstEarlyCoinPack and <= LastEarlyCoinPack;
        coinObject = answerObjectList.ElementAtOrDefault(isEarly ? 2 : answerObjectList.Count - 3);
        coinObject?.SetCoin();
    }

    public ListedWord? GetAnswerWord(string text) => Words.FirstOrDefault(word => word.CheckAnswer(text));
    public ListedWord? GetAnswerWord(int step, string text) => WordsOf(step).FirstOrDefault(word => word.CheckAnswer(text));

    /// <summary>Whether all words of this riddle of the weekend game are found.</summary>
    public bool CheckAllClearCurrStep(int step) => WordsOf(step).All(word => word.isClear);

    public int GetLongestAnswerLength() => Words.Select(word => word.answer.Length).DefaultIfEmpty().Max();

    /// <summary>The word that the bulb helps with: the one with the fewest hints or, on a picture, the first that can take one.</summary>
    public ListedWord? GetAnswerWordUseHint()
    {
        var open = Words.Where(word => word.CheckHintAvailable());
        return RoreZururo.IsPictureEvent ? open.FirstOrDefault() : open.MinBy(word => word.hintCount);
    }

    public ListedWord? GetAnswerWordUseHint(int step) => WordsOf(step).FirstOrDefault(word => word.CheckHintAvailable());

    /// <summary>Shows a word as found.</summary>
    /// <param name="isLoad">True for a word that was found on an earlier visit. It is then shown without motion.</param>
    public void ClearAnswerObject(Word word, bool isLoad)
    {
        var answer = answerObjectList.Find(answer => answer.word == word);
        if (word is DailyWord)
            answer?.DailyClear(isLoad);
        else if (word is EventWord && answer != null)
            ClearOnPicture(answer, isLoad);
        else
            answer?.NormalClear(isLoad);
    }

    /// <summary>Shakes a found word, because the player has swiped it again.</summary>
    public void OverlapAnimation(string text) => answerObjectList.Find(answer => answer.word.CheckAnswer(text))?.OverlapAnimation();

    public void Opening()
    {
        TZLSound.Play("play_answer_show");
        panel.Swell(1.2f, settlesIn: .15);
    }

    /// <summary>Plays the end of a level: the list rises, leaves rain, and a daily passage makes room for its reward.</summary>
    public void ClearAnimation()
    {
        panel.TweenY(Height * 1.06f, .2).OnComplete(SetClearEffect);
        eventObj?.HideButton();
        if (dailyText.Owner.Active)
            content.TweenOpacity(0, .2);
    }

    public void SetClearEffect()
    {
        TZLSound.Play("clear_confetti");
        clearConfetti.Play();
    }

    public void Ending() => panel.TweenScale(0, .2);

    /// <summary>Makes the coin word stand out for its lesson.</summary>
    public void SetTutorial() => coinObject?.SetHighlight(true);

    public void InitTutorial() => coinObject?.SetHighlight(false);

    internal void ReportTap(string answer) => WordTapped?.Invoke(answer);

    private IEnumerable<ListedWord> WordsOf(int step) => Words.Where(word => word.CheckStep(step));

    private void Begin(string clue, Figure ground, float scale)
    {
        clueText.Value = clue.ReplaceLineEndings("").ToUpperInvariant();
        ground.Owner.Active = true;
        ground.Prepare().Forget();
        root.Scaled(RoreZururo.answerBlockScale = scale);
    }

    /// <summary>Prepares one word in each frame while the clue is shown, so that no letter is painted only when it lands.</summary>
    private IEnumerator<Wait> PrepareTiles()
    {
        foreach (var word in Words.OfType<AnswerWord>().ToList())
        {
            yield return Wait.NextFrame;
            word.answerBlockList.ForEach(tile => tile.PrepareFound());
        }
    }

    private AnswerObject AddAnswer(Vector2 place, SceneObject? parent = null)
    {
        var answer = ObjectPoolManager.Take<AnswerObject>(parent ?? root);
        answer.Init();
        answer.Owner.AnchoredPosition = place;
        answerObjectList.Add(answer);
        return answer;
    }
}
