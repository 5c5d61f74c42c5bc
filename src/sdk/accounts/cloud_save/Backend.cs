/*
 * Posts requests to the cloud-save service through two clients, one for JSON bodies and one for
 * compressed forms. Each public call picks its client through CallRestApiForJson or
 * CallRestApiForGzip, which turn the parameter record into text, and both end in Call, which
 * checks, logs and sends. The clients are held in the run's State.
 */
using Lexiglade.Accounts;
using Q7RModule.SimpleJsonBase;
using Q7VXConfig;

namespace Q7RPlatform.Transferra;

/// <summary>The endpoints of the cloud-save service.</summary>
/// <remarks>Each method sends one request, and returns null if it fails. Whole data sets travel as compressed forms.</remarks>
public static class Backend
{
    private static readonly ArgumentCheck Check = new(nameof(Backend));

    private sealed class State
    {
        public readonly RestClient Json = RestClients.CloudSaveJson(TransferraConfig.TimeOutSec, TransferraConfig.Url);
        public readonly RestClient Gzip = RestClients.CloudSaveGzip(TransferraConfig.TimeOutSec, TransferraConfig.Url);
    }

    private static State Own => Run.State<State>();

    /// <summary>
    /// Reaches the JSON client alone. A header that all requests need must also be set through
    /// SetHeaderForGzip.
    /// </summary>
    public static void SetHeaderForJson(string name, string? value)
    {
        Check.NotEmpty(name);
        Own.Json.SetHeader(name, value);
    }

    public static void SetHeaderForGzip(string name, string? value)
    {
        Check.NotEmpty(name);
        Own.Gzip.SetHeader(name, value);
    }

    /// <summary>
    /// The method's own name, taken with nameof, becomes the request path, here
    /// "/LoadDataIfNotEqual". Renaming one of these methods therefore changes the address it calls.
    /// The last argument is just a label for the log.
    /// </summary>
    public static Task<LoadDataIfNotEqualResult?> LoadDataIfNotEqual(string? apiKey, LoadDataIfNotEqualParam param) =>
        CallRestApiForJson<LoadDataIfNotEqualResult>(nameof(LoadDataIfNotEqual), apiKey, param, "LoadDataIfNotEqualParam");

    public static Task<ReplaceDataIfNotEqualResult?> ReplaceDataIfNotEqual(string? apiKey, ReplaceDataIfNotEqualParam param) =>
        CallRestApiForGzip<ReplaceDataIfNotEqualResult>(nameof(ReplaceDataIfNotEqual), apiKey, param);

    public static Task<UpdateDataResult?> UpdateData(string? apiKey, UpdateDataParam param) =>
        CallRestApiForGzip<UpdateDataResult>(nameof(UpdateData), apiKey, param);

    public static Task<UpdateDeviceIdResult?> UpdateDeviceId(string? apiKey, UpdateDeviceIdParam param) =>
        CallRestApiForJson<UpdateDeviceIdResult>(nameof(UpdateDeviceId), apiKey, param, "UpdateDevicId");

    private static Task<T?> CallRestApiForJson<T>(string endpoint, string? apiKey, object? param, string logName) where T : class =>
        Call<T>(Own.Json, endpoint, apiKey, param, SimpleJsonConverter.Serialize(param), logName);

    /// <summary>
    /// A null param becomes an empty body here, so that the assertion in Call can report it with
    /// the endpoint's name instead of ToUriString throwing first.
    /// </summary>
    private static Task<T?> CallRestApiForGzip<T>(string endpoint, string? apiKey, object? param) where T : class =>
        Call<T>(Own.Gzip, endpoint, apiKey, param, param?.ToUriString() ?? "", endpoint);

    private static Task<T?> Call<T>(RestClient rest, string endpoint, string? apiKey, object? param, string body, string logName)
        where T : class
    {
        Check.NotEmpty(apiKey, operation: endpoint);
        Debugger.Assert(param != null, $"Backend.{endpoint} param instance is null");
        Debugger.Log($"Transferra :: Backend :: {logName} param : {body}");
        return rest.Post<T>($"/{endpoint}", apiKey, body);
    }
}
