using Lexiglade.Net;

namespace Lexiglade.Analytics;

/// <summary>Stores a run's log in dumps, and uploads them. The constructor gets what to capture, what to send, and where to.</summary>
public sealed class LogFileUploadHelper
{
    private const double SecondsBetweenLooks = 5;

    private readonly IAddressData address;
    private readonly LogStorageBase storage;
    private readonly LogWriterBase? writer;
    private readonly Component holder;
    private readonly FileDispatcher dispatcher;
    private Routine? starting;

    public LogFileUploadHelper(IAddressData data, LogStorageBase logStorage, LogWriterBase? logWriter, Component holder)
    {
        (address, storage, writer, this.holder) = (data, logStorage, logWriter, holder);
        writer?.SetAddress(data);
        dispatcher = new FileDispatcher(holder);
    }

    public bool IsLogging => writer is { IsInitialized: true, IsLogging: true };

    public static IEnumerable<FileInfo> GetAllLogFilePaths() => LogStorageBase.GetLogFileInfos();

    public static void ClearAllLogFiles()
    {
        Log.Info("LogFileUploaderHelper :: ClearAllLogFiles");
        LogStorageBase.ClearAllLogFiles();
    }

    public void SetMaxFileCount(int maxCount) => storage.SetMaxFileCount(maxCount);

    /// <summary>Starts the capture as soon as it is allowed.</summary>
    public void StartLogging()
    {
        if (writer == null)
            Log.Error("Error : LogWriterBase의 구체클래스의 객체가 없습니다. 초기화를 종료합니다.");
        else if (starting is not { IsRunning: true })
            starting = holder.StartRoutine(StartWhenAllowed(writer));
    }

    /// <summary>Stops the capture, and stores the captured lines as a dump.</summary>
    public void StopLogging()
    {
        StopLoggingInternal();
        storage.ControlQuantity();
    }

    /// <summary>Sends the dumps that exist now. The present capture becomes a dump for the next upload, and a new one begins.</summary>
    /// <param name="onDone">Called once, when all uploads have ended: with the first failure, or without a text if all have
    /// arrived.</param>
    public void DispatchLog(Action<WebRequestError>? onDone)
    {
        string[] paths = storage.GetLogPaths();
        if (writer is not { IsInitialized: true })
        {
            onDone?.Invoke(WebRequestError.Unusable("Sending the log is not turned on."));
            return;
        }

        if (writer.IsLogging)
        {
            StopLoggingInternal();
            StartLogging();
        }

        if (paths.Length == 0)
            onDone?.Invoke(WebRequestError.Unusable("There is no log to send."));
        else
            Upload(paths, onDone);
    }

    private static IEnumerator<Wait> StartWhenAllowed(LogWriterBase writer)
    {
        while (!writer.IsInitialized)
            yield return Wait.Seconds(SecondsBetweenLooks);

        writer.Write();
    }

    private void Upload(string[] paths, Action<WebRequestError>? onDone)
    {
        List<WebRequestError> ended = [];
        dispatcher.Dispatch(address.GetURL(), paths, error =>
        {
            string result = error.text == null ? "Success" : error.isNetworkError ? "ConnectionError" : "ProtocolError";
            Log.Info($"LogFileUpload Result : {result} error : {error.text}");
            if (error.text == null)
                storage.ControlQuantity();

            ended.Add(error);
            if (ended.Count == paths.Length)
                onDone?.Invoke(ended.Find(each => each.text != null));
        });
    }

    private void StopLoggingInternal()
    {
        starting?.Stop();
        writer?.Stop();
    }
}
