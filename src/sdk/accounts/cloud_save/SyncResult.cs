namespace Q7RPlatform.Transferra;

/// <summary>How a comparison of the device's data with the cloud's has ended.</summary>
public enum SyncResult { Success, Fail, NotAllowed }
