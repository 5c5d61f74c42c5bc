using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using System.Text.Json;
using Lexiglade.Server;

namespace Lexiglade.Benchmarks;

/// <summary>A minimal chat client. Even a thousand of them leave most of the machine to the server.</summary>
internal sealed class Chatter(HttpClient network, Chatter.Account account)
{
    /// <summary>The number of a message that nobody waits for.</summary>
    public const int Noise = -1;

    private readonly ConcurrentQueue<Message> heard = [];
    private readonly TaskCompletionSource entered = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private readonly string from = $"10.{Random.Shared.Next(256)}.{Random.Shared.Next(256)}.1";
    private string address = "/socket/?EIO=4&transport=polling";

    public sealed record Account(string UserId, string Key, string TeamId);

    /// <param name="Stored">The server's time for it, which is its place in the log.</param>
    /// <param name="At">The timestamp of its arrival.</param>
    public readonly record struct Message(int Number, DateTime Stored, long At);

    public string TeamId => account.TeamId;
    public Message[] Heard => [.. heard];

    public async Task Enter()
    {
        using var terms = JsonDocument.Parse((await Ask(null))[1..]);
        address += $"&sid={terms.RootElement.GetProperty("sid")}";
        await Ask("40");
        await Emit("responseInfo", new { userId = account.UserId });
        await Emit("enterTeamChat", new { teamId = TeamId, userId = account.UserId });
        await await Task.WhenAny(entered.Task, Listen());
    }

    public Task Say(int number) => Emit("chat",
        new { teamId = TeamId, type = "n", subType = "", userId = account.UserId, message = $"{number} words found, who has more?" });

    private Task<string> Emit(string name, object payload) => Ask("42" + Json.Write(new[] { name, payload }));

    // Throws when the connection ends. Messages that have not arrived by then count as lost.
    private async Task Listen()
    {
        while (true)
        {
            foreach (string packet in (await Ask(null)).Split('\u001e'))
            {
                if (packet == "2")
                    await Ask("3");
                else if (packet.StartsWith("42[\"enterTeamResult\"", StringComparison.Ordinal))
                    entered.TrySetResult();
                else if (packet.StartsWith("42[\"chat\"", StringComparison.Ordinal))
                    Note(packet);
            }
        }
    }

    private void Note(string packet)
    {
        using var parts = JsonDocument.Parse(packet.AsMemory(2));
        var message = parts.RootElement[1];
        int number = int.Parse(message.GetProperty("context").GetString()!.Split(' ')[0], CultureInfo.InvariantCulture);
        heard.Enqueue(new Message(number, message.GetProperty("createdAt").GetDateTime(), Stopwatch.GetTimestamp()));
    }

    private async Task<string> Ask(string? packet)
    {
        using var request = new HttpRequestMessage(packet == null ? HttpMethod.Get : HttpMethod.Post, address)
        {
            Content = packet == null ? null : new StringContent(packet),
            Headers = { { "apikey", account.Key }, { "X-Forwarded-For", from } },
        };
        using var response = await network.SendAsync(request);
        return await response.EnsureSuccessStatusCode().Content.ReadAsStringAsync();
    }
}
