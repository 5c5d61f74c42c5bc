using System.Net;

namespace Q7RPlatform.DeepLink;

/// <summary>Reads the link that the game was started with.</summary>
public static class DeepLinkReceiver
{
    public delegate void OnDeepLink(string host, IReadOnlyDictionary<string, string> queryParams);

    /// <summary>
    /// Calls <paramref name="onDeepLink"/> if the game was started with one of its own links, and otherwise returns false.
    /// </summary>
    public static bool CallIfActivated(OnDeepLink? onDeepLink)
    {
        if (Run.Outside.LaunchLink is not { Length: > 0 } link
            || !link.StartsWith(DeepLinkConstant.CurrentAppUrl, StringComparison.OrdinalIgnoreCase)
            || !Uri.TryCreate(link, UriKind.Absolute, out var address))
            return false;

        Debugger.Verbose($"DeepLinkReceiver.OnDeepLinkActivated passed {link}");
        onDeepLink?.Invoke(address.Host, ParametersOf(address));
        return true;
    }

    /// <summary>The values of a name that comes twice are joined by commas. An item without "=" is left out.</summary>
    private static Dictionary<string, string> ParametersOf(Uri address) => address.Query.TrimStart('?').Split('&')
        .Select(item => item.Split('=', 2))
        .Where(pair => pair.Length == 2)
        .GroupBy(pair => WebUtility.UrlDecode(pair[0]), pair => WebUtility.UrlDecode(pair[1]))
        .ToDictionary(values => values.Key, values => string.Join(',', values));
}
