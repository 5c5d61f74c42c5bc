using Lexiglade.Puzzle;

namespace Data;

public partial class Level : ContextHolder<Level.Record>
{
    public override string GetKey() => key;

    /// <summary>Sets the <see cref="ProgressState"/> in the record, and stores the record.</summary>
    public void SaveState(int state)
    {
        record.state = state;
        SaveContext();
    }

    /// <summary>What the player has done on a level.</summary>
    public sealed class Record
    {
        /// <summary>In upper case.</summary>
        public List<string> bonusWordList = [];

        public int state = ProgressState.Locked;
    }
}
