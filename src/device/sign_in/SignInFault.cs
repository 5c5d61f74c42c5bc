namespace Lexiglade.Device;

/// <summary>Why the sign-in sheet is still there after a try.</summary>
public enum SignInFault { None, NoMatch, NameTaken, BadName, BadPassword, TooManyTries, SessionEnded, NoAnswer }
