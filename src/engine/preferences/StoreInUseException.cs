namespace Lexiglade.Engine;

/// <summary>Another program, most likely the game itself, is using the preference store.</summary>
public sealed class StoreInUseException(string folder) : Exception($"The game is open already, over the progress in {folder}.");
