namespace Lexiglade.Device;

/// <summary>What a script or a test lets go wrong with the consent form.</summary>
public sealed class ConsentMode
{
    public ConsentTrouble Trouble { get; set; }
}

/// <summary>The step that fails.</summary>
public enum ConsentTrouble
{
    Ok,
    Update,
    Load,
    Show,

    /// <summary>Updates and loads are answered only when the mode is another.</summary>
    Silent,
}
