namespace Lexiglade.Net;

// Callbacks and receivers for a caller that does not await its request.
public delegate void HeadCallback(WebRequestError error, Dictionary<string, string>? resp);
public delegate void GetCallback(WebRequestError error, string? resp);
public delegate void PostStringCallback(WebRequestError error, string? resp);
public delegate void PostBinaryCallback(WebRequestError error, byte[]? resp);
public delegate void AssetBundleCallback(WebRequestError error, ContentBundle? bundle);
public delegate void ProgressCallback(float progress);

/// <summary>Receives the progress of a download, from 0 to 1.</summary>
public abstract class IProgressReceiver
{
    public virtual void ProgressDownload(float progress) { }
}

/// <summary>Gets the text of a reply, or why none came.</summary>
public abstract class IWebRequestReceiver : IProgressReceiver
{
    public virtual void ReceiveWebResponse(WebRequestError error, string? res) { }
}

/// <summary>Gets a downloaded bundle, or why none came.</summary>
public abstract class IAssetBundleDownloadReceiver : IProgressReceiver
{
    public virtual void ReceiveDownload(WebRequestError error, ContentBundle? bundle) { }
}
