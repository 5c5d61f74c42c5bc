namespace Lexiglade.Device;

/// <summary>The systems that the game tells apart.</summary>
public enum RuntimePlatform { Android, IOS, OSX, Linux, Windows }
