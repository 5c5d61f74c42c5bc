using System.Text;

namespace Lexiglade.Server;

/// <summary>The hosted files. Publishers write them, and every hosted user can read them. A path is only a key in a table.</summary>
public sealed class HostedStore(Backend backend) : Service(backend)
{
    public override string Tables =>
        "CREATE TABLE IF NOT EXISTS hosted_files (path TEXT PRIMARY KEY, type TEXT NOT NULL, bytes BLOB NOT NULL);";

    public override IEnumerable<Route> Routes =>
    [
        Route.Get("/hosted/files/*", Who.HostedUser, Read),
        new("PUT", "/hosted/files/*", Who.Publisher, Write) { LongestBody = Limits.FileBody },
    ];

    private Reply Read(Call call) => Data.Rows(
        "SELECT bytes, type FROM hosted_files WHERE path = $1", row => new Reply(200, (byte[])row[0], row.GetString(1)), call.Tail)
        .FirstOrDefault() ?? Reply.Failure("No such file", 404);

    private Reply Write(Call call)
    {
        // Check the type, because the server sends it in a header later.
        string type = Limits.Id(call.Header("Content-Type") ?? "application/octet-stream");
        if (call.Tail == "" || !Ascii.IsValid(type) || type.Any(char.IsControl))
            throw Refusal.Malformed();

        Data.Run("INSERT OR REPLACE INTO hosted_files VALUES ($1, $2, $3)", Limits.Text(call.Tail), type, call.Body);
        return Reply.Success();
    }
}
