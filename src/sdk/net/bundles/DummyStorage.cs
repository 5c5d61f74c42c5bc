namespace Q7RModule.AssetBundleManager;

/// <summary>The file store until a real one is installed: it is never ready.</summary>
public sealed class DummyStorage : IStorage
{
    public bool Initialized => false;

    public Task<bool> InitializeAsync(CancellationToken cancellationToken) => Task.FromResult(false);

    public Task<bool> DownloadFileAsync(string path, string savePath, float timeout, IProgress<DownloadInfo>? progressHandler) =>
        Task.FromResult(false);

    public Task UploadFile(string remoteFilePath, string localFilePath, string? contentType) => Task.CompletedTask;
    public string GetStorageBucketName() => "";
}
