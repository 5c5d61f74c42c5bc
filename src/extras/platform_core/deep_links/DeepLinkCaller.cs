/*
 * Builds a link from an app's address and the encoded arguments, logs it and hands it to
 * Run.Outside.
 */
using System.Net;

namespace Q7RPlatform.DeepLink;

/// <summary>Opens another of the studio's apps.</summary>
public static class DeepLinkCaller
{
    public static void OpenApp(string appname, IReadOnlyDictionary<string, string> args)
    {
        // Encoded, because a raw & or = in a value would split the query wrongly.
        string query = string.Join('&', args.Select(pair => $"{WebUtility.UrlEncode(pair.Key)}={WebUtility.UrlEncode(pair.Value)}"));
        // The address has to end in "://", since the scheme is what remains without those three
        // characters.
        string app = DeepLinkConstant.GetAppUrl(appname), link = app + (query == "" ? "" : $"?{query}");
        Debugger.Verbose($"DeepLinkCaller.OpenApp {link}");
        Run.Outside.OpenLink(link, appScheme: app[..^"://".Length]);
    }
}
