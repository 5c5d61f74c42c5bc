/*
 * Makes one attempt to link a name, and reports network failures and unreadable replies as a
 * SignInFault instead of an exception. Send posts the JSON and judges the status; only a 200 reply
 * goes through TextOf, which limits its size, and then to Read, which picks the id or the reason.
 * Parsing errors from Read are caught in Send.
 */
using System.Net;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lexiglade.Device;

/// <summary>Sends a name and its password to the server, which then links the name to the account of the session. Logs nothing.</summary>
internal static class SignInRequest
{
    /// <summary>
    /// In seconds, for the request and the reading of its reply together.
    /// </summary>
    private const double TimeOut = 10;
    private const int LongestReply = 4096;

    /// <summary>Returns the name's id, or else the reason why there is none.</summary>
    public static async Task<(string? Id, SignInFault Fault)> Send(string sessionKey, string name, string password, bool create)
    {
        var body = new JObject { ["name"] = name, ["password"] = password, ["create"] = create };
        using var request = new HttpRequestMessage(HttpMethod.Post, $"{ServerAddress.Current}/provider/SignIn");
        request.Content = new StringContent(body.ToString(Formatting.None), Encoding.UTF8, "application/json");
        request.Headers.TryAddWithoutValidation("apiKey", sessionKey);

        using var timeOut = Wait.TimeOut(TimeOut);
        // The run's handler is shared, so disposing the invoker must leave it open.
        using var client = new HttpMessageInvoker(Run.Outside.Http, disposeHandler: false);
        try
        {
            using var response = await client.SendAsync(request, timeOut.Token);
            return response.StatusCode switch
            {
                HttpStatusCode.OK => Read(await TextOf(response.Content, timeOut.Token)),
                HttpStatusCode.Unauthorized => (null, SignInFault.SessionEnded),
                HttpStatusCode.TooManyRequests => (null, SignInFault.TooManyTries),
                _ => (null, SignInFault.NoAnswer),
            };
        }
        catch (Exception error) when (error is HttpRequestException or IOException or OperationCanceledException or JsonException)
        {
            // The server may still have handled the request, for example if only its reply came
            // too late.
            return (null, SignInFault.NoAnswer);
        }
    }

    private static async Task<string> TextOf(HttpContent content, CancellationToken cancellation)
    {
        await using var stream = await content.ReadAsStreamAsync(cancellation);
        byte[] bytes = new byte[LongestReply];
        // One read may return just a part, so this reads until the stream ends or the array is
        // full. A longer reply is cut at 4096 bytes, and if its JSON is then incomplete, parsing
        // fails and Send returns NoAnswer.
        return Encoding.UTF8.GetString(bytes, 0, await stream.ReadAtLeastAsync(bytes, LongestReply, false, cancellation));
    }

    private static (string? Id, SignInFault Fault) Read(string text)
    {
        var reply = JObject.Parse(text);
        // A success without a usable id is not accepted; it falls through to the reasons below,
        // where a missing reason gives NoAnswer.
        if (Member("result") == "success" && Member("id") is { Length: > 0 } id)
            return (id, SignInFault.None);

        return (null, Member("reason") switch
        {
            "no match" => SignInFault.NoMatch,
            "name taken" => SignInFault.NameTaken,
            "bad name" => SignInFault.BadName,
            "bad password" => SignInFault.BadPassword,
            "too many tries" => SignInFault.TooManyTries,
            _ => SignInFault.NoAnswer,
        });

        // Gives null for a missing member, and for a number, list or object.
        string? Member(string name) => (reply[name] as JValue)?.Value as string;
    }
}
