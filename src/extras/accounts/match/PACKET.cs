namespace Lexiglade.Matches;

/// <summary>What a message between two players is for: its first byte.</summary>
public enum PACKET : byte { READY = 1, PLAY, FIN, REQFIN, REMATCH }
