namespace Lexiglade.Engine;

/// <summary>How the run found the preference store.</summary>
public enum StoreCondition
{
    Sound,

    /// <summary>The store was damaged, and its last copy has replaced it.</summary>
    Restored,

    /// <summary>The store was damaged and had no good copy. A new one has begun, with the entries that could still be read.</summary>
    Lost,

    /// <summary>The store cannot be written. This run reads what was saved, but saves nothing.</summary>
    ReadOnly,
}
