namespace Q7RModule.CommonLog;

/// <summary>How far an attempt at a level has come.</summary>
public enum ClearTimeStamp { PENDING, PLAYING, FINISHING, DONE }
