/*
 * Builds a link from the target app's address and the encoded arguments, then opens it.
 */
using System.Net;
using Lexiglade.Device;

namespace Q7RPlatform.DeepLink;

/// <summary>Opens another of the studio's apps.</summary>
public static class DeepLinkCaller
{
    public static void OpenApp(string appname, IReadOnlyDictionary<string, string> args)
    {
        // Encoding keeps separators inside a value intact: id = "a&b" becomes "id=a%26b". Without
        // arguments no "?" is added.
        string query = string.Join('&', args.Select(pair => $"{WebUtility.UrlEncode(pair.Key)}={WebUtility.UrlEncode(pair.Value)}"));
        string link = DeepLinkConstant.GetAppUrl(appname) + (query == "" ? "" : $"?{query}");
        Debugger.Verbose($"DeepLinkCaller.OpenApp {link}");
        Links.Open(link);
    }
}
