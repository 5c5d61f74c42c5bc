/*
 * Fetches the recommended versions as JSON, from a root address followed by the last part of the
 * bundle identifier. Get skips the request once the cache holds an entry, or when there is no root
 * address. Parse returns null for a body it cannot use, which leaves the cache as it was. A failed
 * request ends in an empty list.
 */
using Lexiglade.Net;
using Newtonsoft.Json;
using Q7RModule.ConfigurationSystem;
using Q7RPlatform.Core;

namespace Lexiglade.Store;

/// <summary>Asks the server which versions it recommends. Once it has named one, this run does not ask again.</summary>
[SendInterface(typeof(IVersionSuggestionsGetter))]
public sealed class Q7RServerVersionSuggestionsGetter : IVersionSuggestionsGetter
{
    public const string UseTestServerKey = "UseStoreUpdateTestServer";

    private List<VersionSuggestion> cache = [];

    public static string? ApiUrl => ServiceAddresses.StoreUpdate;
    public static string? TestServerUrl => ServiceAddresses.StoreUpdateTest;

    public async Task<List<VersionSuggestion>> Get(CancellationToken cancellationToken)
    {
        // The test is for entries, so an empty answer from the server is not final and the next
        // call asks again.
        if (cache.Count > 0 || (Configuration.Get(UseTestServerKey, false) ? TestServerUrl : ApiUrl) is not { } root)
            return cache;

        // No separator is added, so the root must bring its own. The identifier "a.b.words" adds
        // "words".
        string url = root + NativeInterface.GetBundleIdentifier().Split('.')[^1];
        Debugger.Verbose($"Q7RServer url : {url}");
        try
        {
            // The request's own time-out comes later, and only ends a request that nobody is waiting for.
            var (error, body) = await WebRequestHelper.Get(url, StoreUpdateChecker.TimeoutSeconds + 1).WaitAsync(cancellationToken);
            if (error.text != null || body == null)
                return [];

            if (!string.IsNullOrWhiteSpace(body))
                cache = Parse(body) ?? cache;
        }
        catch (Exception error)
        {
            Debugger.Log(error is OperationCanceledException ? LogLevel.Warning : LogLevel.Error, $"{error}");
        }

        return cache;
    }

    private static List<VersionSuggestion>? Parse(string body)
    {
        try
        {
            var read = JsonConvert.DeserializeObject<List<VersionSuggestion>>(body);
            // The JSON texts "null" and "[null]" both fail this test and are handled like
            // malformed text, while "[]" passes. StoreUpdateChecker reads the entries without a
            // null check.
            return read?.Contains(null!) == false ? read : throw new JsonException("It is no list of suggestions.");
        }
        catch (Exception error) when (error is JsonException or OverflowException or InvalidCastException)
        {
            Debugger.Error($"json 파싱에 실패했습니다 : {body}");
            Debugger.Error(error);
            return null;
        }
    }
}
