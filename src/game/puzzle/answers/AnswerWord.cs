namespace Lexiglade.Puzzle;

/// <summary>An answer as a row of tiles. In a coin word, each hidden tile carries a coin.</summary>
public sealed class AnswerWord : ListedWord
{
    private const float SecondsBetweenTiles = .04f;

    public List<AnswerBlock> answerBlockList { get; } = [];
    public bool isCoin { get; private set; }

    public override IReadOnlyList<ListedLetter> Letters => answerBlockList;

    public override void Init()
    {
        base.Init();
        isCoin = false;
        Pooled.ReleaseAll(answerBlockList);
    }

    /// <summary>Lays the tiles around the middle of the parent.</summary>
    public override void SetObject(SceneObject parent)
    {
        for (int i = 0; i < answer.Length; i++)
        {
            var tile = ObjectPoolManager.Take<AnswerBlock>(parent);
            tile.Init();
            tile.SetLetter(CapitalAt(i));
            tile.Owner.At((i - (answer.Length - 1) / 2f) * AnswerRows.Pitch.X, 0);
            answerBlockList.Add(tile);
        }
    }

    public void SetCoin(bool isState)
    {
        isCoin = isState;
        answerBlockList.ForEach(tile => tile.SetCoin(isState));
    }

    /// <summary>Lets leaves fly off the tiles, one tile after another from left to right.</summary>
    public void PlayClearEffect()
    {
        foreach (var (i, tile) in answerBlockList.Index())
            tile.PlayClearEffect(i * SecondsBetweenTiles);
    }

    protected override void Reveal(int index, bool isLoad)
    {
        answerBlockList[index].SetCoin(false);
        isCoin &= index < answer.Length - 1;
        base.Reveal(index, isLoad);
    }
}
