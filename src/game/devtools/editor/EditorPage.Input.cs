using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Devtools;

// Handles the pointer on the board, and the keys while no text field is selected.
public partial class EditorPage
{
    /// <summary>Where the pointer is in the world, or null if it is not on the board or an open list covers the board.</summary>
    private Vector2? PointOnBoard => Input.HitAt(Input.PointerPosition)?.IsWithin(editorBoard.Owner) == true ? Input.PointerInWorld : null;

    protected override void OnUpdate()
    {
        if (!InputEnabled || isGenerating)
            return;

        if (Input.UseBack())
        {
            RoreZururo.OnEscape(Leave);
            return;
        }

        ReadButtons();
        if (editorBoard.isSwipe)
            Carry();
        else if (Input.Selected is not TextInput)
            ReadKeys();
    }

    private void Leave()
    {
        editorBoard.Drop(null);
        RoreZururo.gameMode = GAME_MODE.NONE;
        TZLPageManager.Change(nameof(MainPage));
    }

    private void ReadButtons()
    {
        if (Input.PointerDown)
        {
            editorBoard.Pick(PointOnBoard);
            if (editorBoard.isSwipe)
                SetEditorValue();
        }
        else if (editorBoard.isSwipe && !Input.PointerHeld)
        {
            editorBoard.Drop(Input.PointerInWorld);
            SetEditorValue();
        }
        else if (Input.RightDown && (editorBoard.Carried ?? (PointOnBoard is { } point ? editorBoard.WordAt(point) : null)) is { } word)
        {
            editorBoard.Reverse(word);
            SetEditorValue();
        }
    }

    private void Carry()
    {
        editorBoard.Follow(Input.PointerInWorld);
        var second = Input.SecondTouchBegan - Input.PointerPosition;
        if (Input.KeyPressed(Key.Q) || Input.KeyPressed(Key.W))
            editorBoard.Turn(up: Input.KeyPressed(Key.W));
        else if (second is { X: < 0 } left)
            editorBoard.Turn(up: left.Y < 0);
        else if (Input.KeyPressed(Key.E) || second != null)
            editorBoard.Reverse(editorBoard.Carried!);
    }

    private void ReadKeys()
    {
        // An M for the chosen cell must not merge the packs. The letter may come after the key press, so the cell is then still chosen.
        bool isForCell = editorBoard.SelectedCell != null;
        if (isForCell && Input.TypedText is [var letter, ..])
            editorBoard.Write(letter);

        if (packList.Count == 0)
            return;

        if (Input.Modifiers.HasFlag(KeyModifiers.Shift))
            Browse();

        if (Input.KeyPressed(Key.M) && !isForCell && levelList.Count > 0)
            Try(Merge);
    }

    private void Browse()
    {
        if (Input.KeyPressed(Key.Up))
            LoadPack(packIndex - 1);
        else if (Input.KeyPressed(Key.Down))
            LoadPack(packIndex + 1);
        else if (Input.KeyPressed(Key.Left))
            LoadLevel(levelIndex - 1);
        else if (Input.KeyPressed(Key.Right))
            LoadLevel(levelIndex + 1);
    }
}
