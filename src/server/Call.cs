using System.Diagnostics;
using System.Net;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lexiglade.Server;

/// <summary>The owner of a key.</summary>
/// <param name="Device">Differs for each device of an account, because each logs in with its own password.</param>
public sealed record Caller(string Id, string Device = "");

/// <summary>One request, however it came.</summary>
public sealed record Call(string Method, Uri Address, IReadOnlyDictionary<string, string> Headers, byte[] Body)
{
    /// <summary>The most pairs in a query or a form. The game sends fewer than 50.</summary>
    private const int MostPairs = 1000;

    /// <summary>The sender's network address. Null inside the game.</summary>
    public string? From { get; init; }

    /// <summary>Measures how long the call has the back end's lock.</summary>
    public Stopwatch? Work { get; init; }

    /// <summary>Set on every route that needs a key.</summary>
    public Caller? Caller { get; init; }

    /// <summary>The unescaped part of the path in place of the route's "*".</summary>
    public string Tail { get; init; } = "";

    public string UserId => Caller?.Id ?? throw new InvalidOperationException("This route asks for no key.");
    public string? Key => Header("apiKey");
    public string Text => Encoding.UTF8.GetString(Body);

    public string? Header(string name) =>
        Headers.FirstOrDefault(header => header.Key.Equals(name, StringComparison.OrdinalIgnoreCase)).Value;

    public string? Query(string name) => Pairs(Address.Query.TrimStart('?')).GetValueOrDefault(name);

    /// <summary>The body as a web form.</summary>
    public Dictionary<string, string> Form() => Pairs(Text);

    /// <summary>Reads the body as JSON. Any member can be null, even if its type does not allow that.</summary>
    /// <exception cref="Refusal">The body is not JSON that games can read, or does not fit the type.</exception>
    public T Read<T>() where T : class
    {
        try
        {
            string text = Text;
            Server.Json.CheckBody(text);
            return Server.Json.Read<T>(text) ?? throw Refusal.Malformed();
        }
        catch (Exception error) when (error is JsonException or OverflowException or InvalidCastException or ArgumentException)
        {
            throw Refusal.Malformed();
        }
    }

    /// <summary>Reads the body as any JSON value, including null.</summary>
    public JToken Json() => Read<JToken>();

    private static Dictionary<string, string> Pairs(string text)
    {
        if (text.AsSpan().Count('&') > MostPairs)
            throw Refusal.Malformed();

        Dictionary<string, string> pairs = [];
        foreach (string[] pair in text.Split('&', StringSplitOptions.RemoveEmptyEntries).Select(pair => pair.Split('=', 2)))
            pairs[WebUtility.UrlDecode(pair[0])] = pair is [_, var value] ? WebUtility.UrlDecode(value) : "";

        return pairs;
    }
}
