/*
 * Sends a GET in one of two ways, encrypted or plain, and both end in Get, which returns the
 * reply's text, or null after a failure. GetAsync appends the output of GetParameter to the
 * address, and WaitForRequestGet passes the reply through DecryptResponse. GetAsyncWithoutEncrypt
 * skips both steps and sends the address as it stands. Callers see an empty text for a failed
 * request, a failed decryption and an empty plain reply alike.
 */
using System.Security.Cryptography;

namespace Lexiglade.Net;

/// <summary>Sends GET requests with a fixed time-out. If a request fails, logs the cause and returns an empty text.</summary>
public static class CorvellaRequest
{
    /// <summary>The parameters travel as one encrypted value at the end of the address, and the reply is decrypted.</summary>
    public static Task<string> GetAsync(string? url, IReadOnlyDictionary<string, string>? parameter)
    {
        Announce(url);
        Debugger.Assert(parameter != null, "CorvellaRequest.GetAsync parameter instance is null");
        try
        {
            // The catch below covers encryption only: GetParameter runs before the request starts,
            // whereas WaitForRequestGet is async and puts its own exceptions into the returned
            // task.
            return WaitForRequestGet(url + GetParameter(parameter));
        }
        catch (CryptographicException error)
        {
            Debugger.Error($"WaitForRequestGet. Exception : {error.Message}");
            return Task.FromResult("");
        }
    }

    public static Task<string> GetAsyncWithoutEncrypt(string? url)
    {
        Announce(url);
        return WaitForRequestGetWithoutEncrypt(url);
    }

    public static string GetParameter(IReadOnlyDictionary<string, string>? dictionary)
    {
        Debugger.Assert(dictionary != null, "CorvellaRequest.GetParameter dictionary instance is null");
        if (dictionary is not { Count: > 0 })
            return "";

        double begun = Run.Clock.RealTime;
        // Keys and values are joined unescaped, and only the encrypted result is escaped for the
        // address: a=1 and b=2 are encrypted as a=1&b=2.
        string query = Uri.EscapeDataString(Encryptor.Encrypt(string.Join('&', dictionary.Select(pair => $"{pair.Key}={pair.Value}"))));
        Debugger.Log($"CorvellaRequest.GetParameter: {TimeSpan.FromSeconds(Run.Clock.RealTime - begun)}");
        return query;
    }

    public static string DecryptResponse(string? responseText)
    {
        Debugger.Assert(!string.IsNullOrEmpty(responseText), "CorvellaRequest.DecryptResponse responseText is null or empty");
        try
        {
            string plain = Encryptor.Decrypt(responseText ?? "");
            Debugger.Log($"CorvellaRequest.decrypted : {plain}");
            return plain;
        }
        catch (Exception error) when (error is FormatException or CryptographicException or ArgumentException)
        {
            Debugger.Error($"CorvellaRequest.decrypt Fail.. text : {responseText}, exception: {error}");
            return "";
        }
    }

    /// <summary>
    /// Null skips decryption, but an empty reply does not.
    /// </summary>
    public static async Task<string> WaitForRequestGet(string? url) => await Get(url) is { } text ? DecryptResponse(text) : "";
    public static async Task<string> WaitForRequestGetWithoutEncrypt(string? url) => await Get(url) ?? "";

    private static void Announce(string? url)
    {
        Debugger.Log($"CorvellaRequest.Get url : {url}");
        Debugger.Assert(!string.IsNullOrEmpty(url), "CorvellaRequest.GetAsync url instance is null or empty");
    }

    private static async Task<string?> Get(string? url)
    {
        Debugger.Assert(!string.IsNullOrEmpty(url), "CorvellaRequest.WaitForRequestGet url instance is null or empty");
        using var transfer = new Transfer(HttpMethod.Get, url);
        var error = await transfer.SendWithin(Request.TimeOutSeconds);
        // An error status sets a text too, so the body of a 404 is dropped here, while the
        // callbacks of Request would get it.
        if (error.text == null)
            return transfer.Text;

        Debugger.Log(error.Level, error.text);
        return null;
    }
}
