namespace Lexiglade.Net;

/// <summary>Tells which values of the remote configuration were activated.</summary>
public sealed class ConfigUpdateEventArgs(IEnumerable<string> updatedKeys) : EventArgs
{
    public RemoteConfigError Error => RemoteConfigError.None;
    public IEnumerable<string> UpdatedKeys => updatedKeys;
}

/// <summary>A failed activation raises no event, so there is no other value.</summary>
public enum RemoteConfigError { None }
