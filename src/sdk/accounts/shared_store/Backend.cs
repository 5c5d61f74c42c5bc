using Lexiglade.Accounts;
using Q7RModule.SimpleJsonBase;
using Q7VXConfig;

namespace Q7RPlatform.CommonDB;

/// <summary>The endpoints of the shared store's service.</summary>
public static class Backend
{
    private sealed class State
    {
        public readonly RestClient Rest = RestClients.SharedStore(CommonDBConfig.TimeOutSec, CommonDBConfig.Url);
    }

    private static RestClient Rest => Run.State<State>().Rest;

    public static void SetHeader(string name, string? value) => Rest.SetHeader(name, value);

    public static Task<CreateResponse?> Create(string? apiKey) => Rest.Post<CreateResponse>("/Create", apiKey, "");
    public static Task<ReadResponse?> Read(string? apiKey) => Rest.Post<ReadResponse>("/Read", apiKey, "");

    public static Task<UpdateResponse?> Update(string? apiKey, UpdateRequest request) =>
        Rest.Post<UpdateResponse>("/Update", apiKey, SimpleJsonConverter.Serialize(request));

    public static Task<ReplaceResponse?> Replace(string? apiKey, ReplaceRequest request) =>
        Rest.Post<ReplaceResponse>("/Replace", apiKey, SimpleJsonConverter.Serialize(request));
}
