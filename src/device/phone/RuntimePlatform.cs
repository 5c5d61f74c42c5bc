namespace Lexiglade.Device;

/// <summary>The systems that the game distinguishes.</summary>
public enum RuntimePlatform { Android, IOS, OSX, Linux, Windows }
