namespace Lexiglade.Device;

/// <summary>The fault of the consent form that a script or a test has chosen.</summary>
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

    /// <summary>Updates and loads get no answer until the mode changes.</summary>
    Silent,
}
