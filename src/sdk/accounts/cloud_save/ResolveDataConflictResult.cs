namespace Q7RPlatform.Transferra;

/// <summary>Which of two copies that differ is kept: the device's (the client's), or the server's.</summary>
public enum ResolveDataConflictResult { None, SelectClient, SelectServer, Error }
