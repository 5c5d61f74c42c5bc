/*
 * Stores uploaded log files in a table of limited length, until the operator writes them to a
 * folder. Both upload routes lead to Keep, which adds a row and then drops the oldest ones.
 * WriteOut only reads, so the same logs can be written out again.
 */
using System.Globalization;

namespace Lexiglade.Server;

/// <summary>The newest log dumps that players have sent. The server never opens them, and never uses their names in a path.</summary>
public sealed class Logs(Backend backend) : Service(backend)
{
    private const int Kept = 50, CostOfAFile = 100;

    /// <summary>
    /// AUTOINCREMENT never gives an id twice, even after rows are deleted, so a file name made from
    /// an id always means the same log.
    /// </summary>
    public override string Tables => """
        CREATE TABLE IF NOT EXISTS logs (
            id INTEGER PRIMARY KEY AUTOINCREMENT, came INTEGER NOT NULL, user TEXT NOT NULL, name TEXT NOT NULL, bytes BLOB NOT NULL);
        """;

    public override IEnumerable<Route> Routes => [Upload("v1"), Upload("test")];

    public override IEnumerable<OperatorCommand> Commands => [new("logs DIR", words => WriteOut(words[0]))];

    public override void Erase(string userId) => Data.Run("DELETE FROM logs WHERE user = $1", userId);

    private Route Upload(string stage) =>
        Route.Post($"/log/lexiglade/{stage}/files/upload", Who.Anyone, Keep) with { LongestBody = Limits.LogBody, Cost = CostOfAFile };

    private Reply Keep(Call call)
    {
        var parts = FormPart.AllOf(call);
        // The file part is required, but the username may be missing.
        var file = parts.Find(part => part.Name == "file") ?? throw Refusal.Malformed();
        string user = Limits.Text(parts.Find(part => part.Name == "username")?.Text);
        // An erased user's log is dropped, yet the client is told that it succeeded.
        if (Backend.Get<Accounts>().IsErased(user))
            return Reply.Success();

        Data.Run("INSERT INTO logs (came, user, name, bytes) VALUES ($1, $2, $3, $4)",
            Now.ToUnixTimeMilliseconds(), user, Limits.Text(file.FileName), file.Bytes);
        // This runs after the insert, so the new log counts among those kept. With ids 1 to 50
        // stored, the next upload gets 51 and id 1 goes.
        Data.Run("DELETE FROM logs WHERE id NOT IN (SELECT id FROM logs ORDER BY id DESC LIMIT $1)", Kept);
        return Reply.Success();
    }

    private List<string> WriteOut(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            // The lambda writes each file while its row is read, and returns the line that the
            // operator sees for it.
            return Data.Rows("SELECT id, came, user, name, bytes FROM logs ORDER BY id", row =>
            {
                string file = string.Create(CultureInfo.InvariantCulture, $"log-{row.GetInt64(0)}.gz");
                File.WriteAllBytes(Path.Combine(folder, file), (byte[])row[4]);
                return string.Create(CultureInfo.InvariantCulture, $"{file} {row.GetTime(1):s} {row.GetString(2)} {row.GetString(3)}");
            });
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            throw new OperatorError($"the logs cannot be written: {error.Message}");
        }
    }
}
