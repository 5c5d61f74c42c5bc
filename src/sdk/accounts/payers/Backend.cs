using Lexiglade.Accounts;
using Q7RModule.SimpleJsonBase;
using Q7VXConfig;

namespace Q7RPlatform.Kavo;

/// <summary>The endpoints of the record of paying players.</summary>
public static class Backend
{
    private sealed class State
    {
        public readonly RestClient Rest = RestClients.Payers(KavoConfig.TimeOutSec, $"{KavoConfig.Url}/user");
    }

    private static RestClient Rest => Run.State<State>().Rest;

    public static void SetHeader(string name, string? value) => Rest.SetHeader(name, value);

    public static Task<CreateResponse?> Create(string? sessionKey) => Rest.Post<CreateResponse>("/Create", sessionKey, "");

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

    private static Task<T?> Post<T>(string operation, string? sessionKey, object request) where T : class =>
        Rest.Post<T>($"/{operation}", sessionKey, SimpleJsonConverter.Serialize(request));
}
