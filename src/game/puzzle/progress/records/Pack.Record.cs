using Lexiglade.Puzzle;

namespace Data;

public partial class Pack : ContextHolder<Pack.Record>
{
    public override string GetKey() => key;

    /// <summary>Puts a <see cref="ProgressState"/> into the record, and that into the store.</summary>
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
