using System.Text;
using Newtonsoft.Json.Linq;

namespace Lexiglade.Server;

/// <summary>The reply to a call, or the code that will produce it later.</summary>
public sealed record Reply(int Status, byte[] Body, string Type)
{
    private const string JsonType = "application/json";

    public Reply(int status, string text, string type = "text/plain") : this(status, Encoding.UTF8.GetBytes(text), type) { }

    internal sealed record Wait(string Topic, Func<Reply?> Ready);

    public static Reply Expired => new(401, """{"result":"failure","reason":"Invalid authentication credentials"}""", JsonType);

    public string Text => Encoding.UTF8.GetString(Body);

    internal Wait? Later { get; private init; }
    internal Func<Func<Reply>>? Slow { get; private init; }

    // Clients search the whole reply for the phrase above. Without this change, a team with that name would sign out everyone who lists it.
    public static Reply Json(object? value, int status = 200) =>
        new(status, Server.Json.Write(value).Replace(" credentials", @"\u0020credentials", StringComparison.Ordinal), JsonType);

    /// <summary>Replies with the result "success", and adds the members of an object.</summary>
    public static Reply Success(object? members = null) => Result("success", "", members);

    public static Reply Failure(string reason, int status = 200) =>
        Json(new JObject { ["result"] = "failure", ["reason"] = reason }, status);

    public static Reply Result(string result, string reason = "", object? members = null)
    {
        var reply = new JObject { ["result"] = result, ["reason"] = reason };
        if (members != null)
            reply.Merge(JObject.FromObject(members), new JsonMergeSettings { MergeNullValueHandling = MergeNullValueHandling.Merge });

        return Json(reply);
    }

    /// <summary>Holds the request until there is a reply. See <see cref="Backend.Touch(string)"/>.</summary>
    /// <param name="ready">Returns null while there is no reply. Called again when the topic is touched, or after a heartbeat.</param>
    public static Reply When(string topic, Func<Reply?> ready) => ready() ?? new Reply(0, "") { Later = new Wait(topic, ready) };

    /// <summary>Runs slow code outside the lock, where it must not use the database, and then continues in a new transaction.</summary>
    public static Reply After<T>(Func<T> slow, Func<T, Reply> then) => new(0, "")
    {
        Slow = () =>
        {
            var result = slow();
            return () => then(result);
        },
    };
}
