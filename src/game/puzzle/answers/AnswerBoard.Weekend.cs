using Lexiglade.Look;

namespace Lexiglade.Puzzle;

// The weekend game's riddles stand side by side on a strip, pictures over tiles, and one of them is in the window.
public partial class AnswerBoard
{
    private const float RiddlesApart = 600, PicturesApart = 150, PicturesY = 24, TilesY = -66, TilesScale = 1.2f;

    /// <summary>A riddle with this many letters or more is drawn smaller.</summary>
    private const int LongRiddle = 13;

    /// <summary>Two boards of three riddles.</summary>
    private const int Slots = 6;

    private readonly List<EmojiOjbect> emojiObjectList = [], prevEmojiObjectList = [];
    private readonly List<AnswerObject> prevAnswerObjectList = [];

    private SceneObject weekendObj = null!, weekendRoot = null!;
    private SceneObject[] weekendAnswerRoots = [];

    /// <summary>Adds a board's riddles at the right end of the strip. The first riddle of a game starts outside the window too.</summary>
    public void SetWeekendBoard(IEnumerable<string> entries)
    {
        (weekendObj.Active, clueText.Owner.Active, RoreZururo.answerBlockScale) = (true, false, TilesScale);
        prevAnswerObjectList.AddRange(answerObjectList);
        prevEmojiObjectList.AddRange(emojiObjectList);
        answerObjectList.Clear();
        emojiObjectList.Clear();
        foreach (var (i, entry) in entries.Index())
            AddRiddle(RoreZururo.weekendStep + i, WeekendData.PicturesOf(entry), WeekendData.WordsOf(entry));

        weekendObj.PrepareArt();
        StartRoutine(PrepareTiles());
    }

    /// <summary>Brings the riddle of the current step into the window.</summary>
    /// <param name="isInit">Whether the riddle is the first of its board. The riddles of the previous board are then released.</param>
    public Tween SetNextWeekendStep(float delay, bool isInit)
    {
        var scroll = weekendRoot.TweenX(-PlaceOf(RoreZururo.weekendStep), PlayBoard.ScrollsIn).Delay(delay).Ease(Ease.InOutCubic);
        return isInit ? scroll.OnComplete(ReleasePrevious) : scroll;
    }

    private static float PlaceOf(int step) => RiddlesApart * (step + 1);

    private void AddRiddle(int step, string[] pictures, string[] words)
    {
        int letters = words.Sum(word => word.Length);
        var slot = weekendAnswerRoots[step % Slots].At(PlaceOf(step), 0);
        slot.Scaled(letters < LongRiddle ? 1 : .9f - .05f * (letters - LongRiddle));
        foreach (var (i, name) in pictures.Index())
        {
            var picture = ObjectPoolManager.Instance.GetObject<EmojiOjbect>(EmojiOjbect.PoolName)!;
            picture.Owner.SetParent(slot);
            picture.At((i - (pictures.Length - 1) / 2f) * PicturesApart, PicturesY).Set(name);
            emojiObjectList.Add(picture);
        }

        float left = -(letters + words.Length - 1) / 2f;
        foreach (string word in words)
        {
            var answer = AddAnswer(new Vector2((left + word.Length / 2f) * AnswerRows.Pitch.X * TilesScale, TilesY), slot);
            answer.Scaled(TilesScale).SetNormal(word);
            answer.word.step = step;
            left += word.Length + 1;
        }
    }

    private void ReleasePrevious()
    {
        Pooled.ReleaseAll(prevAnswerObjectList);
        Pooled.ReleaseAll(prevEmojiObjectList);
    }

    private void InitWeekend()
    {
        Tweens.Kill(weekendRoot);
        ReleasePrevious();
        Pooled.ReleaseAll(emojiObjectList);
        weekendRoot.At(0, 0);
        (weekendObj.Active, clueText.Owner.Active) = (false, true);
    }

    private void LayOutStrip()
    {
        weekendObj = content.Owner.Child("Weekend").Put(360, 290).Hidden();
        weekendObj.Vellum("Vellum", RiddlesApart, 216);

        // Taller than the vellum, for the leaves that fly off a found word.
        var window = weekendObj.Child("Window").Sized(RiddlesApart - 8, 520);
        window.Add<Mask>();
        weekendRoot = window.Child("Strip");
        weekendAnswerRoots = [.. Enumerable.Range(0, Slots).Select(_ => weekendRoot.Child("Riddle"))];
    }
}
