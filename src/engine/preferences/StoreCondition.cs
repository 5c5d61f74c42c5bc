namespace Lexiglade.Engine;

/// <summary>How the run found the preference store.</summary>
public enum StoreCondition
{
    Sound,

    /// <summary>It was damaged, and its last copy has taken its place.</summary>
    Restored,

    /// <summary>It was damaged and had no good copy, so a fresh one has begun, with the entries that could still be read.</summary>
    Lost,

    /// <summary>It cannot be written: the run sees what was saved, but keeps nothing.</summary>
    ReadOnly,
}
