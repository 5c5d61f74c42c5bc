using Lexiglade.Accounts;
using Lexiglade.Net;
using Q7VXConfig;

namespace Lexiglade.Analytics;

/// <summary>Captures the log of a player for whom that is turned on, and sends it to the game's server when they ask.</summary>
public sealed class LogFileUploader : Component
{
    private LogFileUploadHelper Helper => field ??= new(new UploadTestData(), new UploadTestStorage(), new LogWriter(), this);

    /// <summary>Ends the capture for this run. Answers once: with what went wrong, or with the empty text.</summary>
    public void Dispatch(Action<string>? onDone)
    {
        Helper.StopLogging();
        Helper.DispatchLog(error =>
        {
            // A refusal is a fault of ours; a lost connection is none.
            Debugger.Assert(!error.isHttpError, $"LogFileUploader.Dispatch Fail : {error.text}");
            onDone?.Invoke(error.text ?? "");
        });
    }

    public void ClearAllLogFiles() => LogFileUploadHelper.ClearAllLogFiles();

    protected override void OnFirstFrame() => Helper.StartLogging();

    private sealed class UploadTestData : IAddressData
    {
        public string? GetURL() => ConfigManager.TargetEnvironment == Q7VXConfig.Environment.Production
            ? $"{ServiceAddresses.Logs}/log/lexiglade/v1/files/upload"
            : $"{ServiceAddresses.LogsTest}/log/lexiglade/test/files/upload";

        public string GetRepoId() => "lexiglade";
        public string? GetOrrinId() => OrrinHelper.UserId;
    }

    private sealed class UploadTestStorage : LogStorageBase
    {
        private const int Sent = 3;

        public override string[] SelectLogFiles(IEnumerable<string> logFiles)
        {
            string[] all = NewestFirst(logFiles);
            Log.Info($"log files({all.Length}) : the first is {all.FirstOrDefault()}");
            return [.. all.Take(Sent)];
        }
    }
}
