/*
 * Sends the gift requests as POST calls through one REST client, which the state of the run holds.
 * Each request first checks the API key. The two that receive items then share Claim, which
 * serializes their parameter, while LoadItems posts without one. SetHeader works on that same
 * client.
 */
using Lexiglade.Accounts;
using Q7RModule.SimpleJsonBase;
using Q7VXConfig;

namespace Q7RPlatform.Giftwell;

/// <summary>The endpoints of the gift service.</summary>
public static class Backend
{
    private static readonly ArgumentCheck Check = new(nameof(Backend));

    private sealed class State
    {
        public readonly RestClient Rest = RestClients.Gifts(GiftwellConfig.TimeOutSec, GiftwellConfig.Url);
    }

    private static RestClient Rest => Run.State<State>().Rest;

    public static void SetHeader(string name, string? value) => Rest.SetHeader(name, value);

    public static Task<LoadItemsResult?> LoadItems(string? apiKey)
    {
        Check.NotEmpty(apiKey);
        Debugger.Log("Giftwell :: Backend :: LoadItems");
        return Rest.Post<LoadItemsResult>("/LoadItems", apiKey, "");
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

    /// <summary>
    /// The operation is both the path and the name in the log. It comes from nameof, so renaming
    /// ReceiveItems would also change the path "/ReceiveItems" that is called.
    /// </summary>
    private static Task<T?> Claim<T>(string operation, string? apiKey, object? param) where T : class
    {
        Debugger.Assert(param != null, $"Backend.{operation} param instance is null");
        string body = SimpleJsonConverter.Serialize(param);
        Debugger.Log($"Giftwell :: Backend :: {operation} param : {body}");
        return Rest.Post<T>($"/{operation}", apiKey, body);
    }
}
