/*
 * Answers each call at once with a failure or an empty result, so
 * AssetBundleHelper.InitializeAsync, when given this storage, falls back to InitializeOffline and
 * returns an empty list, leaving downloaded versions as they were.
 */
namespace Q7RModule.AssetBundleManager;

/// <summary>Used until a real storage is set. It is never ready.</summary>
public sealed class DummyStorage : IStorage
{
    public bool Initialized => false;

    public Task<bool> InitializeAsync(CancellationToken cancellationToken) => Task.FromResult(false);

    public Task<bool> DownloadFileAsync(string path, string savePath, float timeout, IProgress<DownloadInfo>? progressHandler) =>
        Task.FromResult(false);

    public Task UploadFile(string remoteFilePath, string localFilePath, string? contentType) => Task.CompletedTask;
    public string GetStorageBucketName() => "";
}
