using Lexiglade.Puzzle;

namespace Data;

partial class Pack : ContextHolder<Pack.Record>
{
    public override string GetKey() => key;

    /// <summary>How far the player is with a pack.</summary>
    public sealed class Record
    {
        public int state = ProgressState.Locked;
    }
}
