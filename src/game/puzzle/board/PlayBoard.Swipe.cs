using System.Collections.Immutable;
using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Puzzle;

// The swipe: which cells it selects, its stroke and its bubble, and the strokes that found words keep.
public partial class PlayBoard
{
    private const string InputFailId = "PlayBoard_InputFail";

    /// <summary>A cell is selected for certain if the pointer is this near to its middle, in cells. Its corners lie farther away.</summary>
    private const float SureReach = .56f;

    private static readonly ImmutableArray<string> SelectSounds = [.. Enumerable.Range(1, 8).Select(tine => $"play_select_0{tine}")];

    /// <summary>The colours that no found word has taken yet.</summary>
    private readonly List<Color> swipeColorList = [.. RoreZururo.swipeColorArr];

    private int swipeColorIndex;

    /// <summary>The first cell of the swipe. Null until the pointer is over the board.</summary>
    private Point? startPoint;

    private Vector3 startPos;

    /// <summary>Where the mouse has rested since the board took no press. Null once the mouse has moved.</summary>
    private Vector2? restingPoint;

    /// <summary>The direction from the first selected cell to the last.</summary>
    private SWIPE_DIRECTION dir = SWIPE_DIRECTION.NONE;

    public bool isSwipe { get; private set; }

    /// <summary>The selected cells, from the start of the swipe.</summary>
    public List<LetterBlock> selectedLetterBlockList { get; } = [];

    private Color SwipeColor => swipeColorList[swipeColorIndex];

    /// <summary>Rings the letter that a press of the mouse would begin with.</summary>
    /// <remarks>Under a mouse that has not moved since the board opened, the ring would look like a hint.</remarks>
    /// <param name="isReady">Whether a press would begin a swipe.</param>
    public void FollowMouse(bool isReady)
    {
        var point = Input.PointerPosition;
        if (!isReady)
            restingPoint = point;
        else if (point != restingPoint)
            restingPoint = null;

        var cell = restingPoint == null ? RoreZururo.GetBoardIndex(ToBoard(point), screenRate) : new Point(-1, -1);
        ring.Active = Holds(cell) && this[cell].CheckEmpty() && !this[cell].IsFound;
        if (ring.Active)
            (ring.AnchoredPosition, ring.Size) = (this[cell].Owner.AnchoredPosition, this[cell].Owner.Size);
    }

    /// <summary>Begins a swipe, because the pointer was pressed.</summary>
    public void InitSwipe()
    {
        LetterBlock.CompleteFeedback();
        InitSelectdLetterBlockList();
        (isSwipe, startPoint) = (true, null);
        InitInputArea();
        InitSwipeSprite();
    }

    /// <summary>Gives the stroke under the finger another of the free colours.</summary>
    public void InitSwipeSprite()
    {
        swipeColorIndex = Run.Random.Range(0, swipeColorList.Count);
        swipeSprite.Init();
        swipeSprite.SetColor(SwipeColor);

        // The magnifier can find a word in the middle of a swipe, which then goes on in the new colour.
        ShowSelection();
    }

    /// <summary>Extends the swipe to the middle of the cell under the pointer. Returns whether the pointer is over the board.</summary>
    /// <remarks>
    /// In the corner of a cell or beside the board, the pointer can lengthen a swipe but not turn it. So a diagonal swipe does not
    /// flicker between two neighbours, and a quick swipe past the edge still takes the last letter.
    /// </remarks>
    public bool FollowPointer(Vector2 screenPoint)
    {
        var pos = ToBoard(screenPoint);
        var cell = RoreZururo.GetBoardIndex(pos, screenRate);
        var middle = RoreZururo.GetIndexToBoardPos(cell) * screenRate;
        bool isSure = Holds(cell) && Vector3.Distance(pos, middle) <= SureReach * RoreZururo.GetBlockSize().X * screenRate;
        bool keepsItsWay = selectedLetterBlockList.Count > 1 ? RoreZururo.GetSwipeDirection(startPos, middle) == dir : !Holds(cell);
        if (isSure || keepsItsWay || startPoint == null)
            SelectLetterWords(middle, screenRate);

        return Holds(cell);
    }

    /// <summary>Extends the swipe to the exact position of the pointer. The swipe lessons do so.</summary>
    public void FollowPointerFreely(Vector2 screenPoint) => SelectLetterWords(ToBoard(screenPoint), screenRate);

    /// <summary>Selects from the start cell toward the finger, as far as the finger is away and the board reaches.</summary>
    /// <param name="pos">In world units, from the middle of the lower left cell.</param>
    public void SelectLetterWords(Vector3 pos, float rate)
    {
        var cell = RoreZururo.GetBoardIndex(pos, rate);
        if (startPoint == null && Holds(cell))
            (startPoint, startPos) = (cell, pos);

        if (startPoint is not { } start)
            return;

        var direction = RoreZururo.GetSwipeDirection(startPos, pos);
        var step = RoreZururo.GetSwipeDirectionValue(direction);
        int reach = Math.Max(Math.Abs(cell.X - start.X), Math.Abs(cell.Y - start.Y)), count = 0;
        for (; count <= reach && Holds(start + step * count); count++)
        {
            if (!this[start + step * count].CheckEmpty())
                return;
        }

        if (count == selectedLetterBlockList.Count && (count == 1 || direction == dir))
            return;

        TZLSound.Play(SelectSounds[(count - 1) % SelectSounds.Length]);
        InitSelectdLetterBlockList();
        dir = direction;
        for (int i = 0; i < count; i++)
            selectedLetterBlockList.Add(this[start + step * i]);

        ShowSelection();
        selectedLetterBlockList[^1].Selected();
    }

    /// <summary>In lower case.</summary>
    public string GetSelectedWord() => LettersOf(selectedLetterBlockList).ToLowerInvariant();

    public void EndSwipe()
    {
        (isSwipe, startPoint) = (false, null);
        swipeSprite.Init();
        InitSelectdLetterBlockList();

        // Hide the bubble of a swipe that was broken off. A bubble that shakes, because the letters were no word, hides itself.
        if (!Tweens.IsPlaying(InputFailId))
            InitInputArea();
    }

    public void SetSelectedLetterColor() => selectedLetterBlockList.ForEach(cell => cell.ShowOn(SwipeColor));

    public void InitSelectdLetterBlockList()
    {
        selectedLetterBlockList.ForEach(cell => cell.Deselect());
        selectedLetterBlockList.Clear();
    }

    public void SetInputArea()
    {
        inputText.Tone = Tone.Of(SwipeColor);
        inputText.Value = LettersOf(selectedLetterBlockList);
        inputText.Owner.Parent!.Put(360, RoreZururo.IsPictureEvent ? TypedBelowPictureY : TypedY);
        inputText.Owner.Active = true;
    }

    public void InitInputArea()
    {
        Tweens.Kill(InputFailId);
        inputText.At(0, 0).Hidden();
    }

    public void FailInputArea()
    {
        inputText.Tone = TypedWord.NoWord;
        inputText.Owner.Shake(new Vector2(10, 0)).Id(InputFailId).OnComplete(InitInputArea);
    }

    public void SelectedLetterListFailAnimation() =>
        selectedLetterBlockList.ForEach(cell => cell.FailAnimation(RoreZururo.GetSwipeDirectionValue(dir)));

    public void SelectedLetterListOverlapAnimation() => selectedLetterBlockList.ForEach(cell => cell.OverlapAnimation());

    /// <summary>Gives a found word a stroke in the colour of the swipe, which no other word gets until all nine are taken.</summary>
    /// <param name="opacity"><see cref="SwipeSprite.FoundOpacity"/>, or 0 for a restored word, which appears with the board.</param>
    public void SetSwipeSprite(BoardWord word, float opacity)
    {
        var stroke = ObjectPoolManager.Take<SwipeSprite>(foundStrokes);
        stroke.Init();
        stroke.SetColor(SwipeColor);
        stroke.SetSwipe(word.index, RoreZururo.GetSwipeDirection(word.axis), word.answer.Length);
        stroke.SetFound(opacity);
        swipeSpriteList.Add(stroke);
        word.letterBlockList.ForEach(cell => cell.SetFoundStroke(stroke.Color));
        if (RoreZururo.gameMode == GAME_MODE.WEEKEND)
            return;

        swipeColorList.RemoveAt(swipeColorIndex);
        swipeColorIndex = 0;
        if (swipeColorList.Count == 0)
            RefillColors();
    }

    private void RefillColors()
    {
        swipeColorIndex = 0;
        swipeColorList.Clear();
        swipeColorList.AddRange(RoreZururo.swipeColorArr);
    }

    private void ShowSelection()
    {
        if (startPoint is not { } start || selectedLetterBlockList.Count == 0)
            return;

        SetSelectedLetterColor();
        SetInputArea();
        swipeSprite.SetSwipe(start, dir, selectedLetterBlockList.Count);
    }

    private Vector3 ToBoard(Vector2 screenPoint) => new(root.ToLocal(View.ScreenToWorld(screenPoint)) * screenRate / View.UnitsPerWorld, 0);
}
