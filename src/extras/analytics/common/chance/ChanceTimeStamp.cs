namespace Q7RModule.CommonLog;

/// <summary>How far an offer has come: shown, picked, over.</summary>
public enum ChanceTimeStamp { OPEN, START, END, DONE }
