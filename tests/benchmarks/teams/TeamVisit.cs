/*
 * Measures the home page and the open team chat at rest, and how long a message takes to appear
 * there. Chat drives the player's side: it waits for the socket, makes a team and opens its chat.
 * Meet brings in a second member, who talks to the server inside this process through its own
 * HttpClient. TimeMessages then lets that member write from a worker while a handler in the game's
 * step looks for the new row. The two sides share only the awaited text and a completion source.
 */
using System.Diagnostics;
using Lexiglade.Device;
using Newtonsoft.Json.Linq;
using Q7RPlatform.Covey;
using Q7RPlatform.Covey.UI;

namespace Lexiglade.Benchmarks;

/// <summary>A player who leaves the team's chat open and does nothing, while a team mate writes now and then.</summary>
internal static class TeamVisit
{
    public const string AtRest = "the open chat at rest, of one core", HomeAtRest = "the home page at rest, to compare";
    public const string Typical = "a message to its row at rest, median", Slowest = "a message to its row at rest, slowest";

    /// <summary>
    /// The mate's messages are numbered on: 0 to 29 fill the chat beforehand, 30 to 38 are timed.
    /// </summary>
    private const int Earlier = 30, Timed = 9;

    public static async Task Chat(Player player)
    {
        var teams = TeamDBController.Instance;
        await player.UntilPageTakesClicks();
        await player.Watch(.8);
        player.TellLongestFrame("longest frame up to the home page");
        await player.Until(() => teams.IsSocketConnected);
        await player.Watch(1);
        player.TellLongestFrame("longest frame while the teams start");
        // Taken before the teams' page is opened, to have a value beside that of the open chat.
        await Visits.TellShareOfCore(HomeAtRest);

        await player.Watch(.3);
        // Keeps the frames of the measurement at rest out of the slide's figure.
        player.SkipFrames();
        Player.Home.ButtonAction("Covey");
        await player.Watch(1);
        player.TellLongestFrame("longest frame of the first slide to the teams");

        await teams.ChangeNameAsync("Robin");
        string teamId = (await teams.CreateMyTeamAsync("Fern Friends", "", 0, 0, false)).data.UId;
        // On a worker, so that the mate's requests don't go on in the game's own thread.
        var mate = await Task.Run(() => Meet(teamId));
        await player.Watch(1);
        await Visits.TellShareOfCore(AtRest);
        double[] times = await TimeMessages(mate, Player.Home.Owner.GetBelow<TeamChatUI>()!);
        TimedGame.Tell(Typical, Timing.Median(times));
        TimedGame.Tell(Slowest, times.Max());
    }

    /// <summary>Measures the time from just before a message is posted until the frame that has drawn its row is over.</summary>
    private static async Task<double[]> TimeMessages(Chatter mate, TeamChatUI chat)
    {
        string? awaited = null;
        var shown = new TaskCompletionSource();
        // Looks at the rows at each early step, but only while a text is awaited. A row counts
        // when its message starts with the number and a space, so "30 " can't be taken for another
        // number.
        Run.EarlyStep += () =>
        {
            if (awaited is { } words && chat.Owner.GetAllBelow<TeamChatNormal>().Any(row => row.Message.Message.StartsWith(words)))
                shown.TrySetResult();
        };

        // On a worker, so that nothing but the message wakes the window.
        return await Task.Run(async () =>
        {
            double[] times = new double[Timed];
            for (int i = 0; i < Timed; i++)
            {
                // The pauses grow from 1500 to 1684 ms, so the messages don't come at a steady
                // beat. The awaited text is set before the message is sent, so the row can't
                // appear unnoticed. The new source continues asynchronously, which keeps this loop
                // from running on inside the game's step.
                await Task.Delay(1500 + 23 * i);
                (shown, awaited) = (new(TaskCreationOptions.RunContinuationsAsynchronously), $"{Earlier + i} ");
                long posted = Stopwatch.GetTimestamp();
                await mate.Say(Earlier + i);
                // Throws after 10 s without the row, rather than waiting for ever.
                await shown.Task.WaitAsync(TimeSpan.FromSeconds(10));
                (times[i], awaited) = (Stopwatch.GetElapsedTime(posted).TotalMilliseconds, null);
            }

            return times;
        });
    }

    /// <summary>
    /// The order is fixed: the account gives the session, the session is the key for joining the
    /// team, and only then can the mate enter and write. The first request has no key yet and sends
    /// an empty one.
    /// </summary>
    private static async Task<Chatter> Meet(string teamId)
    {
        var network = new HttpClient(new Inside()) { BaseAddress = new Uri($"{ServerAddress.Home}"), Timeout = Timeout.InfiniteTimeSpan };
        var account = await Post("/account/CreateId", "", new { });
        string key = $"{account["session"]}";
        await Post("/teams/members/create", key, new { teamId, name = "Juniper" });
        var mate = new Chatter(network, new($"{account["userId"]}", key, teamId));
        await mate.Enter();
        for (int i = 0; i < Earlier; i++)
            await mate.Say(i);
        return mate;

        async Task<JObject> Post(string path, string apikey, object body)
        {
            using var request = new HttpRequestMessage(HttpMethod.Post, path) { Content = new StringContent(Server.Json.Write(body)) };
            request.Headers.Add("apikey", apikey);
            return JObject.Parse(await (await network.SendAsync(request)).Content.ReadAsStringAsync());
        }
    }

    /// <summary>
    /// Hands each request straight to the timed game's server, without a network. That server must
    /// be running before the first request.
    /// </summary>
    private sealed class Inside : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation) =>
            TimedGame.Server!.Inside!(request, cancellation);
    }
}
