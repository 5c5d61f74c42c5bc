namespace Lexiglade.Net;

/// <summary>Tells which values of the remote configuration were activated.</summary>
public sealed class ConfigUpdateEventArgs(IEnumerable<string> updatedKeys) : EventArgs
{
    public RemoteConfigError Error => RemoteConfigError.None;
    public IEnumerable<string> UpdatedKeys => updatedKeys;
}

/// <summary>An activation that fails is not told.</summary>
public enum RemoteConfigError { None }
