namespace Lexiglade.Store;

/// <summary>The state of the purchase service.</summary>
public enum InitStateType { None, Initializing, Initialized }
