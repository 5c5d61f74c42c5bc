using Lexiglade.Puzzle;

namespace Data;

public partial class Pack : ContextHolder<Pack.Record>
{
    public override string GetKey() => key;

    /// <summary>Sets the <see cref="ProgressState"/> in the record, and stores the record.</summary>
    public void SaveState(int state)
    {
        record.state = state;
        SaveContext();
    }

    /// <summary>How far the player is with a pack.</summary>
    public sealed class Record
    {
        public int state = ProgressState.Locked;
    }
}
