using Lexiglade.Accounts;
using Q7RModule.SimpleJsonBase;
using Q7VXConfig;

namespace Q7RPlatform.Orrin;

/// <summary>The endpoints of the account service, which live at two addresses.</summary>
public static class Backend
{
    private static readonly ArgumentCheck Check = new(nameof(Backend));

    private sealed class State
    {
        public readonly string LoginRoot = OrrinConfig.LoginUrl;
        public readonly string SocialRoot = OrrinConfig.SocialUrl;
        public readonly RestClient Rest = RestClients.Account(OrrinConfig.TimeOutSec);
    }

    private static State Own => Run.State<State>();

    public static void SetHeader(string name, string? value) => Own.Rest.SetHeader(name, value);

    public static Task<CreateIdResponse?> CreateId() => Own.Rest.Post<CreateIdResponse>($"{Own.LoginRoot}/CreateId", "");

    public static Task<LoginResponse?> Login(LoginParam param)
    {
        Debugger.Assert(param != null, "Backend.Login param instance is null");
        return Own.Rest.Post<LoginResponse>($"{Own.LoginRoot}/Login", SimpleJsonConverter.Serialize(param));
    }

    public static Task<DeleteIdResponse?> DeleteId(string? apiKey)
    {
        Debugger.Assert(!string.IsNullOrEmpty(apiKey), "Backend.DeleteId apiKey instance null or empty");
        return Own.Rest.Post<DeleteIdResponse>($"{Own.LoginRoot}/DeleteId", apiKey, "");
    }

    public static Task<GetSocialIdResponse?> GetSocialId(string? apiKey, GetSocialIdParam param)
    {
        Check.NotEmpty(apiKey);
        Debugger.Assert(param != null, "Backend.GetSocialId param instance is null");
        return PostSocial<GetSocialIdResponse>("/GetSocialId", apiKey, param);
    }

    public static Task<LinkSocialIdResponse?> LinkSocialId(string? apiKey, LinkSocialIdParam param)
    {
        Check.NotEmpty(apiKey);
        Debugger.Assert(param != null, "Backend LinkSocialId param instance is null");
        return PostSocial<LinkSocialIdResponse>("/LinkSocialId", apiKey, param);
    }

    public static Task<UnlinkSocialIdResponse?> UnlinkSocialId(string? apiKey, UnlinkSocialIdParam param)
    {
        Check.NotEmpty(apiKey);
        Debugger.Assert(param != null, "Backend.UnlinkSocialId param is null");
        return PostSocial<UnlinkSocialIdResponse>("/UnlinkSocialId", apiKey, param);
    }

    private static Task<T?> PostSocial<T>(string path, string? apiKey, object? param) where T : class =>
        Own.Rest.Post<T>(Own.SocialRoot + path, apiKey, SimpleJsonConverter.Serialize(param));
}
