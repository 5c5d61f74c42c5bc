/*
 * Downloads and uploads bundle files through the hosted file service. InitializeAsync has to
 * succeed first, because it sets the flag that IsReady demands before a transfer. A download then
 * runs beside a polling loop that cancels it when it stands still for too long, and
 * DownloadFileAsync turns hosted errors and cancellation into false.
 */
using Lexiglade.Device;
using Q7RPlatform;

namespace Q7RModule.AssetBundleManager;

/// <summary>The bundles' files among the hosted files.</summary>
[SendInterface(typeof(IStorage))]
public sealed class FirebaseStorage : IStorage
{
    private const string AnyBytes = "application/octet-stream";

    /// <summary>
    /// Set only by InitializeAsync and never cleared, so one success lasts for the life of this
    /// object.
    /// </summary>
    private bool hasStarted;

    /// <summary>
    /// Also true once the check of the hosted services has ended. But files are transferred only after <see cref="InitializeAsync"/>.
    /// </summary>
    public bool Initialized => FirebaseInitializer.FinishedCheckFirebase || hasStarted;

    public async Task<bool> InitializeAsync(CancellationToken cancellationToken)
    {
        if (hasStarted || FirebaseInitializer.CheckAndFixedFirebase)
            return hasStarted = true;

        // Cancelling ends the wait with an exception that AssetBundleHelper.Start catches. The
        // flag then stays false, so a later call checks again.
        var status = await HostedCheck.Run().WaitAsync(cancellationToken);
        if (status == HostedCheck.Status.Available)
            return hasStarted = true;

        Log.Error($"Could not resolve all Firebase dependencies: {status}");
        return false;
    }

    /// <summary>Replaces an earlier file only when the new one is complete.</summary>
    public async Task<bool> DownloadFileAsync(string path, string savePath, float timeout, IProgress<DownloadInfo>? progressHandler)
    {
        if (!IsReady())
            return false;

        // The full path comes first because a bare file name has an empty directory name, which
        // CreateDirectory rejects.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(savePath))!);
        Log.Info($"Try download from: /{path}");
        try
        {
            await Download(path, savePath, timeout, progressHandler);
            return true;
        }
        catch (HostedException error)
        {
            if (MessageOf(error) is { } message)
                Log.Error(message);
        }
        catch (OperationCanceledException) when (!Run.Ending.IsCancellationRequested)
        {
            Log.Error("GetFileAsync() Operation Canceled!!");
        }

        return false;
    }

    /// <summary>
    /// A cancelled upload is only logged and the task still completes normally, whereas a
    /// HostedException reaches the caller.
    /// </summary>
    public async Task UploadFile(string remoteFilePath, string localFilePath, string? contentType)
    {
        if (!IsReady())
            throw new InvalidOperationException("The store has not been started.");

        Log.Info($"Upload file: {localFilePath} -> {GetStorageBucketName()}/{remoteFilePath}");
        try
        {
            await HostedFiles.Upload(remoteFilePath, localFilePath, string.IsNullOrEmpty(contentType) ? AnyBytes : contentType);
        }
        catch (OperationCanceledException error)
        {
            Log.Error($"업로드 실패!!!: local file path: {localFilePath}, storage path: /{remoteFilePath}, {error}");
        }
    }

    public string GetStorageBucketName() => hasStarted ? ServerAddress.Host : "";

    private static async Task Download(string path, string file, float timeout, IProgress<DownloadInfo>? progress)
    {
        var info = new DownloadInfo();
        // Seconds since the last progress report. Each report sets it back to 0, so the timeout
        // limits a standstill and not the whole download. With a timeout of 10 and 0.5 added per
        // check, the twentieth check reaches 10 and passes, and the twenty-first cancels.
        float stalled = 0;
        using var abort = new CancellationTokenSource();
        var download = HostedFiles.Download(path, file, (received, total) =>
        {
            (stalled, info.BytesTransferred, info.TotalByteCount) = (0, received, total);
            progress?.Report(info);
        }, abort.Token);

        await Wait.Until(() =>
        {
            // Until the first bytes arrive, the time-out of the hosted files applies.
            if (info.BytesTransferred > 0 && (stalled += Run.Clock.UnscaledDelta) > timeout)
                abort.Cancel();

            return download.IsCompleted;
        });
        // The loop above only waits for the end; this await rethrows the download's failure or
        // cancellation for DownloadFileAsync to handle.
        await download;
    }

    /// <summary>
    /// Kinds without a text give null, and DownloadFileAsync then returns false without logging.
    /// </summary>
    private static string? MessageOf(HostedException error) => error.Kind switch
    {
        HostedError.NoConnection when error.TimedOut => "작업(업로드, 다운로드, 삭제 등)의 최대 제한 시간이 초과되었습니다. 다시 업로드해 보세요.",
        HostedError.NoConnection => "알 수 없는 오류가 발생했습니다.",
        HostedError.NotFound => "해당 참조에 객체가 없습니다.",
        HostedError.QuotaExceeded => "Cloud Storage 버킷의 할당량이 초과되었습니다.",
        HostedError.NotSignedIn => "사용자가 인증되지 않았습니다. 인증한 후 다시 시도해 보세요.",
        HostedError.NotAllowed => "사용자에게 작업을 할 권한이 없습니다. 규칙이 올바른지 확인해 보세요.",
        _ => null,
    };

    /// <summary>
    /// Throws while the check of the hosted services is unfinished and nothing has started. Once
    /// the check has finished, it returns false until InitializeAsync succeeds.
    /// </summary>
    private bool IsReady() => Initialized ? hasStarted : throw new InvalidOperationException("FirebaseStorageHelper is not initialized!!");
}
