using Lexiglade.Puzzle;
using Q7RModule.SimpleJsonBase;
using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>The furthest level that the player has reached, and their coins. <see cref="SyncChoicePopup"/> shows both.</summary>
/// <remarks>Once all levels are cleared, <see cref="maxLevelIndex"/> is the number of levels in the last chapter.</remarks>
public sealed class UserGameData : DataObjectBase
{
    public int maxLevelIndex;
    public int maxPackIndex;
    public int coinCount;

    public override string ToJsonStr() => SimpleJsonConverter.Serialize(this);

    public override bool Equals(object? obj) =>
        obj is UserGameData other && (maxLevelIndex, maxPackIndex, coinCount) == (other.maxLevelIndex, other.maxPackIndex, other.coinCount);

    public override int GetHashCode() => HashCode.Combine(maxLevelIndex, maxPackIndex, coinCount);

    /// <summary>Returns how many levels are cleared. A copy from another version may name a level that this version lacks.</summary>
    public int LevelsCleared()
    {
        var packs = Root.Data.packs;
        if (maxPackIndex < 0)
            return 0;

        int pack = Math.Min(maxPackIndex, packs.Length - 1);
        int most = packs[pack].levels.Length - (pack == packs.Length - 1 ? 0 : 1);
        return RoreZururo.GetLevel(pack, maxPackIndex > pack ? most : Math.Clamp(maxLevelIndex, 0, most)) - 1;
    }

    /// <summary>Returns the number of the furthest level, as the player sees it.</summary>
    public int LevelNumber() => Math.Min(LevelsCleared() + 1, Root.Data.packs.Sum(pack => pack.levels.Length));
}
