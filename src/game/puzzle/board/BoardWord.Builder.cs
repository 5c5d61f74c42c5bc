namespace Lexiglade.Puzzle;

// A word that is not on a board yet has cells of its own, which move and turn with it. Places are in world units.
public partial class BoardWord
{
    private static readonly Color LooseColor = new(1, .92156863f, .015686275f);
    private static readonly Vector3 ParkingPlace = new(0, -.95f, -1);

    public override void SetObject(SceneObject parent)
    {
        for (int i = 0; i < answer.Length; i++)
        {
            var block = ObjectPoolManager.Take<LetterBlock>(parent);
            block.Init();
            AddBlock(block);
        }

        SortLetterBlock();
        SetColor(LooseColor);
    }

    public void SortLetterBlock()
    {
        foreach (var (i, block) in letterBlockList.Index())
            block.SetLetter(CapitalAt(AlongAxis(i)));
    }

    public void SetAxis(bool isRight, Vector3 pos)
    {
        placement = placement.Turned(up: isRight);
        MoveBoardWord(pos - Vector3.UnitZ);
    }

    /// <summary>Makes the word read the other way.</summary>
    public void SetOrder()
    {
        placement = placement.Reversed();
        SortLetterBlock();
    }

    public void MoveBoardWord(Vector3 pos)
    {
        foreach (var (i, block) in letterBlockList.Index())
            block.Move(placement.Step * i, pos);
    }

    public void SetColor(Color color) => letterBlockList.ForEach(block => block.SetColor(color));

    /// <summary>Takes the word off the board, and puts it below the board.</summary>
    public void ResetBoardWord()
    {
        index = Point.Empty;
        SetColor(LooseColor);
        MoveBoardWord(ParkingPlace);
    }
}
