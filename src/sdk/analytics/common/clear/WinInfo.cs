namespace Q7RModule.CommonLog;

/// <summary>How an attempt has ended. Events and the saved record carry the number.</summary>
public enum WinInfo { CANCEL = -1, FAIL = 0, WIN = 1 }
