namespace Lexiglade.Net;

/// <summary>A GET with a fixed time for the whole exchange. Every failure is logged and answered with the empty text.</summary>
public static class CorvellaRequest
{
    private const double TimeOutSeconds = 3;

    public static Task<string> GetAsyncWithoutEncrypt(string? url)
    {
        Debugger.Log($"CorvellaRequest.Get url : {url}");
        Debugger.Assert(!string.IsNullOrEmpty(url), "CorvellaRequest.GetAsync url instance is null or empty");
        return WaitForRequestGetWithoutEncrypt(url);
    }

    public static async Task<string> WaitForRequestGetWithoutEncrypt(string? url)
    {
        Debugger.Assert(!string.IsNullOrEmpty(url), "CorvellaRequest.WaitForRequestGet url instance is null or empty");
        using var transfer = new Transfer(HttpMethod.Get, url);
        string? trouble = await transfer.Send().Within(TimeOutSeconds) ? transfer.Error.text : "Request timeout";
        if (trouble == null)
            return transfer.Text;

        Debugger.Error(trouble);
        return "";
    }
}
