using Lexiglade.Accounts;
using Lexiglade.Net;
using Q7VXConfig;

namespace Lexiglade.Analytics;

/// <summary>Records the log if the server has turned that on for this player. Sends it to the server when the player asks.</summary>
public sealed class LogFileUploader : Component
{
    private LogFileUploadHelper Helper => field ??= new(new UploadTestData(), new UploadTestStorage(), new LogWriter(), this);

    /// <summary>Stops recording until the next start, and sends the log. Calls back once, with an error message or with "".</summary>
    public void Dispatch(Action<string>? onDone)
    {
        Helper.StopLogging();
        Helper.DispatchLog(error =>
        {
            // A refused request is a mistake in the game. A lost connection is not.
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
