using Lexiglade.Look;

namespace Lexiglade.Puzzle;

public partial class PlayBoard
{
    private const float TypedY = 438, TypedBelowPictureY = 466;

    private BoardSheet sheet = null!;

    /// <summary>The sheet and the papers of the cells, which fade as one.</summary>
    private CanvasGroup bg = null!;

    /// <summary>Everything except the bubble with the swiped letters. Its origin is the middle of the board.</summary>
    private SceneObject square = null!;

    /// <summary>The layers whose origin is the middle of the lower left cell.</summary>
    private SceneObject papers = null!, root = null!, foundStrokes = null!, ring = null!, letters = null!;

    private SwipeSprite swipeSprite = null!;
    private TypedWord inputText = null!;
    private WandEffect magicEffect = null!;

    /// <summary>Makes the board on a layer as large as the stage, which the page may scale or raise above a curtain.</summary>
    public static PlayBoard Build(SceneObject page)
    {
        var layer = page.Layer("PlayBoard");
        var playBoard = new PlayBoard();
        playBoard.Layout(layer);
        return layer.Add(playBoard);
    }

    private void Layout(SceneObject layer)
    {
        square = layer.Child("Square").Put(360, 800);
        bg = square.Child("Ground").Add(new CanvasGroup { Opacity = 0 });
        sheet = bg.Owner.BoardSheet();
        papers = bg.Owner.Child("Papers");

        root = square.Child("Root");
        foundStrokes = root.Child("Found");
        ring = root.Figure("Ring", 0, 0, Arts.CellRing).Hidden().Owner;
        swipeSprite = root.Child("Swipe", SwipeSprite.Layout).Get<SwipeSprite>()!;
        letters = root.Child("Letters");
        LayOutStrip();
        magicEffect = WandEffect.Build(square);

        inputText = layer.Child("Input").Put(360, TypedY).Typed("Typed", "", Color.Grey).Hidden();
    }
}
