namespace Lexiglade.Store;

/// <summary>The older name by which the shop's screens reach the catalogue.</summary>
public static class TillMasterContext
{
    public static TillMasterInstance? Instance => TillMasterInstance.Instance;
}
