using Lexiglade.Accounts;
using Q7RModule.SimpleJsonBase;
using Q7VXConfig;

namespace Q7RPlatform.CommonDB;

/// <summary>The endpoints of the shared store's service. Address and time-out are those of its first use in a run.</summary>
public static class Backend
{
    private sealed class State
    {
        public readonly string? Root = CommonDBConfig.Url;
        public readonly RestClient Rest = RestClients.SharedStore(CommonDBConfig.TimeOutSec);
    }

    private static State Own => Run.State<State>();

    public static void SetHeader(string name, string? value)
    {
        Debugger.Assert(!string.IsNullOrEmpty(name), "CommonDB :: Backend :: SetHeader : name is null or empty");
        Debugger.Assert(!string.IsNullOrEmpty(value), "CommonDB :: Backend :: SetHeader : value is null or empty");
        Own.Rest.SetHeader(name, value);
    }

    public static Task<CreateResponse?> Create(string? apiKey) => Call<CreateResponse>("/Create", apiKey, "");
    public static Task<ReadResponse?> Read(string? apiKey) => Call<ReadResponse>("/Read", apiKey, "");

    public static Task<UpdateResponse?> Update(string? apiKey, UpdateRequest request) =>
        Call<UpdateResponse>("/Update", apiKey, SimpleJsonConverter.Serialize(request));

    public static Task<ReplaceResponse?> Replace(string? apiKey, ReplaceRequest request) =>
        Call<ReplaceResponse>("/Replace", apiKey, SimpleJsonConverter.Serialize(request));

    private static Task<T?> Call<T>(string path, string? apiKey, string body)
    {
        SetHeader(RestClient.KeyHeader, apiKey);
        return Own.Rest.CallRestApi<T>(Own.Root + path, body);
    }
}
