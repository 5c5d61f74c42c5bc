using Lexiglade.Accounts;
using Q7RModule.SimpleJsonBase;
using Q7VXConfig;

namespace Q7RPlatform.Kavo;

/// <summary>The endpoints of the record of paying players. Address and time-out are those of its first use in a run.</summary>
public static class Backend
{
    private sealed class State
    {
        public readonly string ApiRootUrl = $"{KavoConfig.Url}/user";
        public readonly RestClient Rest = RestClients.Payers(KavoConfig.TimeOutSec);
    }

    private static State Own => Run.State<State>();

    public static void SetHeader(string name, string? value)
    {
        Debugger.Assert(!string.IsNullOrEmpty(name), "Kavo :: Backend :: SetHeader : name is null or empty");
        Debugger.Assert(!string.IsNullOrEmpty(value), "Kavo :: Backend :: SetHeader : value is null or empty");
        Own.Rest.SetHeader(name, value);
    }

    public static Task<CreateResponse?> Create(string? sessionKey) => Post<CreateResponse>(nameof(Create), sessionKey, null);

    public static Task<UpdateSocialResponse?> UpdateSocial(string? sessionKey, UpdateSocialRequest request) =>
        Post<UpdateSocialResponse>(nameof(UpdateSocial), sessionKey, request);

    public static Task<UpdatePurchaseResponse?> UpdatePurchase(string? sessionKey, UpdatePurchaseRequest request) =>
        Post<UpdatePurchaseResponse>(nameof(UpdatePurchase), sessionKey, request);

    public static Task<ReadResponse?> Read(string? sessionKey, ReadRequest request) =>
        Post<ReadResponse>(nameof(Read), sessionKey, request);

    public static Task<ReadAllResponse?> ReadAll(string? sessionKey, ReadAllRequest request) =>
        Post<ReadAllResponse>(nameof(ReadAll), sessionKey, request);

    public static Task<ReplaceResponse?> Replace(string? sessionKey, ReplaceRequest request) =>
        Post<ReplaceResponse>(nameof(Replace), sessionKey, request);

    private static Task<T?> Post<T>(string operation, string? sessionKey, object? request) where T : class
    {
        SetHeader(RestClient.KeyHeader, sessionKey);
        string body = request == null ? "" : SimpleJsonConverter.Serialize(request);
        return Own.Rest.CallRestApi<T>($"{Own.ApiRootUrl}/{operation}", body).OrNoReply();
    }
}
