namespace Lexiglade.Engine;

/// <summary>Another program, most likely the game itself, is running over the same preference store.</summary>
public sealed class StoreInUseException(string folder) : Exception($"The game is open already, over the progress in {folder}.");
