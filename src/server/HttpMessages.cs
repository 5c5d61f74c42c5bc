/*
 * Turns an HttpRequestMessage into the Call that the back end answers, and a Reply into an
 * HttpResponseMessage, all in memory.
 */
using System.Net;

namespace Lexiglade.Server;

/// <summary>Converts requests and replies for a host that runs in the client's process, and needs no socket.</summary>
public static class HttpMessages
{
    public static Call ToCall(this HttpRequestMessage request)
    {
        using var body = new MemoryStream();
        request.Content?.CopyTo(body, null, default);
        // HttpClient's types keep content headers such as Content-Type apart, so both sets are
        // joined. Without content, the second is empty.
        var headers = request.Headers.NonValidated.Concat(request.Content?.Headers.NonValidated ?? default)
            .ToDictionary(header => header.Key, header => header.Value.ToString());
        return new Call(request.Method.Method, request.RequestUri!, headers, body.ToArray());
    }

    public static HttpResponseMessage ToResponse(this Reply reply, Call call)
    {
        var content = new ByteArrayContent(call.Method == "HEAD" ? [] : reply.Body);
        content.Headers.TryAddWithoutValidation("Content-Type", reply.Type);
        // A HEAD reply has no body, but still states the length that GET would have.
        content.Headers.ContentLength = reply.Body.Length;
        return new HttpResponseMessage((HttpStatusCode)reply.Status) { Content = content };
    }
}
