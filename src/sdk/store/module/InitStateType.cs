namespace Lexiglade.Store;

/// <summary>How far the purchase service has come up.</summary>
public enum InitStateType { None, Initializing, Initialized }
