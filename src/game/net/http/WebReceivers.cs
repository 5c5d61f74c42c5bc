/*
 * Carries a request's outcome and progress to its caller, either through delegates or through
 * receiver classes whose methods are overridden.
 */
namespace Lexiglade.Net;

// The ways in which the outcome of a request reaches a caller that does not await it.
public delegate void HeadCallback(WebRequestError error, Dictionary<string, string>? resp);
public delegate void GetCallback(WebRequestError error, string? resp);
public delegate void PostStringCallback(WebRequestError error, string? resp);
public delegate void PostBinaryCallback(WebRequestError error, byte[]? resp);
public delegate void AssetBundleCallback(WebRequestError error, ContentBundle? bundle);
public delegate void ProgressCallback(float progress);

/// <summary>
/// The empty body lets a receiver that has no use for progress leave this out.
/// </summary>
public abstract class IProgressReceiver
{
    public virtual void ProgressDownload(float progress) { }
}

public abstract class IWebRequestReceiver : IProgressReceiver
{
    public virtual void ReceiveWebResponse(WebRequestError error, string? res) { }
}

/// <summary>
/// The bundle may be null, so an override must check it before use.
/// </summary>
public abstract class IAssetBundleDownloadReceiver : IProgressReceiver
{
    public virtual void ReceiveDownload(WebRequestError error, ContentBundle? bundle) { }
}
