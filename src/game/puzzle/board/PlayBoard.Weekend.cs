using Lexiglade.Look;

namespace Lexiglade.Puzzle;

// The weekend game's boards follow each other over the one sheet: the next is laid beside it, and slides in as the last slides out.
public partial class PlayBoard
{
    public const float ScrollsAfter = .5f, ScrollsIn = .5f;

    private const float WindowWidth = 632, WindowHeight = 700, BoardsApart = 640;

    private readonly List<LetterBlock> prevBoard = [];
    private readonly List<BoardWord> prevBoardWordList = [];
    private readonly List<SwipeSprite> prevSwipeSpriteList = [];

    /// <summary>Enabled only while two boards are there. Otherwise it would cut off a letter that falls out of the sheet.</summary>
    private Mask weekendMask = null!;

    private SceneObject weekendRoot = null!;
    private Slot plainSlot = null!;
    private Slot[] weekendBoardRoots = [];

    /// <summary>The layers that one board lies on.</summary>
    private sealed record Slot(SceneObject Frame, SceneObject Papers, SceneObject Root, SceneObject Found, SceneObject Letters);

    /// <summary>Lays out the board that begins with this riddle. The previous board stays until it has scrolled away.</summary>
    public void SetWeekendBoard(int step, Data.Level level, float rate)
    {
        EndSwipe();
        bool isFirst = size == 0;
        prevBoard.AddRange(Cells);
        prevBoardWordList.AddRange(boardWordList);
        prevSwipeSpriteList.AddRange(swipeSpriteList);
        boardWordList.Clear();
        swipeSpriteList.Clear();

        var slot = weekendBoardRoots[root == weekendBoardRoots[0].Root ? 1 : 0];
        slot.Frame.At(isFirst ? 0 : BoardsApart, 0);
        (weekendMask.Owner.Active, weekendMask.Enabled, sheet.Hardness) = (true, !isFirst, 0);
        Use(slot);
        LayCells(level, rate);
        foreach (var (group, entry) in level.answers.Index())
        {
            foreach (string answer in WeekendData.WordsOf(entry))
                AddWord(level, boardWordList.Count, answer).step = step + group;
        }

        foreach (var cell in Cells)
            cell.letterText.Opacity = isFirst ? 0 : 1;

        PrepareArt();
    }

    public static int GetWeekendRound() => 1;

    public void SetNextWeekendStep() =>
        weekendRoot.TweenX(-BoardsApart, ScrollsIn).Delay(ScrollsAfter).Ease(Ease.InOutCubic).OnComplete(InitPrevObjects);

    /// <summary>Releases the previous board, and puts the current one in the middle.</summary>
    public void InitPrevObjects()
    {
        // The cells of a word are released with the word, below.
        prevBoard.RemoveAll(cell => cell.CheckBoardWord());
        Pooled.ReleaseAll(prevBoard);
        prevBoardWordList.ForEach(word => word.Init());
        prevBoardWordList.Clear();
        Pooled.ReleaseAll(prevSwipeSpriteList);

        weekendMask.Enabled = false;
        weekendRoot.At(0, 0);
        foreach (var slot in weekendBoardRoots)
            slot.Frame.At(0, 0);
    }

    private void InitWeekend()
    {
        Tweens.Kill(weekendRoot);
        InitPrevObjects();
        Use(plainSlot);
        weekendMask.Hidden();
    }

    private void Use(Slot slot)
    {
        (papers, root, foundStrokes, letters) = (slot.Papers, slot.Root, slot.Found, slot.Letters);
        ring.SetParent(root);
        swipeSprite.Owner.SetParent(root);
        letters.BringToFront();
    }

    private void LayOutStrip()
    {
        plainSlot = new Slot(square, papers, root, foundStrokes, letters);
        weekendMask = bg.Owner.Child("Weekend").Sized(WindowWidth, WindowHeight).Hidden().Add<Mask>();
        weekendRoot = weekendMask.Owner.Child("Strip");
        weekendBoardRoots = [NewSlot(), NewSlot()];

        Slot NewSlot()
        {
            var frame = weekendRoot.Child("Slot");
            var (under, over) = (frame.Child("Under"), frame.Child("Over"));
            return new Slot(frame, under, over, over.Child("Strokes"), over.Child("Cells"));
        }
    }
}
