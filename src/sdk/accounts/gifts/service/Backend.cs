using Lexiglade.Accounts;
using Q7RModule.SimpleJsonBase;
using Q7VXConfig;

namespace Q7RPlatform.Giftwell;

/// <summary>The endpoints of the gift service. Address and time-out are those of its first use in a run.</summary>
public static class Backend
{
    private static readonly ArgumentCheck Check = new(nameof(Backend));

    private sealed class State
    {
        public readonly string? Root = GiftwellConfig.Url;
        public readonly RestClient Rest = RestClients.Gifts(GiftwellConfig.TimeOutSec);
    }

    private static State Own => Run.State<State>();

    public static void SetHeader(string name, string? value)
    {
        Check.NotEmpty(name);
        Check.NotEmpty(value);
        Own.Rest.SetHeader(name, value);
    }

    public static Task<LoadItemsResult?> LoadItems(string? apiKey)
    {
        Check.NotEmpty(apiKey);
        Debugger.Log("Giftwell :: Backend :: LoadItems");
        return Post<LoadItemsResult>(nameof(LoadItems), apiKey, "");
    }

    public static Task<ReceiveItemsResult?> ReceiveItems(string? apiKey, ReceiveItemsParam param)
    {
        Check.NotEmpty(apiKey);
        return Claim<ReceiveItemsResult>(nameof(ReceiveItems), apiKey, param);
    }

    public static Task<ReceiveMultipleItemsResult?> ReceiveMultipleItems(string? apiKey, ReceiveMultipleItemsParam param)
    {
        Check.NotEmpty(apiKey);
        return Claim<ReceiveMultipleItemsResult>(nameof(ReceiveMultipleItems), apiKey, param);
    }

    private static Task<T?> Claim<T>(string operation, string? apiKey, object? param) where T : class
    {
        Debugger.Assert(param != null, $"Backend.{operation} param instance is null");
        string body = SimpleJsonConverter.Serialize(param);
        Debugger.Log($"Giftwell :: Backend :: {operation} param : {body}");
        return Post<T>(operation, apiKey, body);
    }

    // The start waits for the gifts, so a request that was cancelled is one without a reply here, and no error.
    private static async Task<T?> Post<T>(string operation, string? apiKey, string body) where T : class
    {
        SetHeader(RestClient.KeyHeader, apiKey);
        return await Own.Rest.CallRestApi<T>($"{Own.Root}/{operation}", body).OrNoReply();
    }
}
