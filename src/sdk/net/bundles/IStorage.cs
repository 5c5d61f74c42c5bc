namespace Q7RModule.AssetBundleManager;

/// <summary>Where the files of bundles are published.</summary>
public interface IStorage
{
    bool Initialized { get; }

    Task<bool> InitializeAsync(CancellationToken cancellationToken);

    /// <param name="timeout">For how many seconds the download may stand still.</param>
    Task<bool> DownloadFileAsync(string path, string savePath, float timeout, IProgress<DownloadInfo>? progressHandler);

    Task UploadFile(string remoteFilePath, string localFilePath, string? contentType);
    string GetStorageBucketName();
}

/// <summary>How far a download is. All its reports carry the same object.</summary>
public sealed class DownloadInfo
{
    public long BytesTransferred { get; set; }
    public long TotalByteCount { get; set; }
}
