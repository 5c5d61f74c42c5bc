namespace Lexiglade.Server;

/// <summary>Ends a call with a reply, and undoes everything that the call has written.</summary>
public sealed class Refusal(Reply reply) : Exception(reply.Text)
{
    /// <summary>Replies with the result "failure" and a reason that the client knows.</summary>
    public Refusal(string reason, int status = 200) : this(Reply.Failure(reason, status)) { }

    public Reply Reply => reply;

    public static Refusal Malformed() => new("Invalid input", 400);
    public static Refusal TooLarge() => new("Too large", 413);
    public static Refusal TooMany() => new("Too many requests", 429);
}
