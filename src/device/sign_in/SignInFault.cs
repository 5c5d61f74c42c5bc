namespace Lexiglade.Device;

/// <summary>Why a try to sign in has failed. The sheet stays open.</summary>
public enum SignInFault { None, NoMatch, NameTaken, BadName, BadPassword, TooManyTries, SessionEnded, NoAnswer }
