namespace Q7RPlatform.Transferra;

/// <summary>Why the service refused an upload.</summary>
public enum UploadFailReason { SessionExpired, ServerUpdateFail, NeedUpdateClient, NeedHelpContact, Unknown }
