/*
 * Checks the REST client against faked and silent servers: what a caller gets for each reply,
 * which replies end the session, and what goes over the wire. Each test begins with a logged-in
 * guest, because an expiry shows only as the loss of a session. Faked replies go by the path of
 * the URL below, which has no real server behind it.
 */
using System.IO.Compression;
using Lexiglade.Accounts;
using Q7RPlatform.Orrin;

namespace Lexiglade.Tests.Accounts;

public sealed class RestClientTests : IDisposable
{
    private const string Url = "http://home.invalid/any";

    private readonly Game game = Game.Start().UntilLoggedIn();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(200, """{"result":"not found"}""", "not found", false)]
    [InlineData(200, """{"result":"failure","reason":"invalid authentication credentials"}""", "failure", false)]
    [InlineData(401, """{"result":"failure","reason":"Invalid authentication credentials"}""", null, true)]
    [InlineData(200, "<b>Invalid authentication credentials", null, true)]
    [InlineData(500, """{"result":"success"}""", null, false)]
    [InlineData(200, " \n", null, false)]
    [InlineData(200, "[1, 2", null, false)]
    public void A_reply_is_a_record_or_nothing_and_may_end_the_session(int status, string reply, string? result, bool expires)
    {
        // A reply that can be read is returned whatever its result says, even if it speaks of
        // credentials. The session ends with the 401 and with the unreadable page that names them;
        // a plain 500 or torn JSON only gives null.
        game.Fake("/any", reply, status);

        var read = game.Await(RestClients.CloudSaveJson(15).CallRestApi<LoginResponse>(Url, ""));

        Assert.Equal(result, read?.result);
        Assert.Equal(expires, !OrrinHelper.IsReady);
    }

    [Fact]
    public void A_silent_server_is_given_up_once_and_an_unreadable_reply_is_reported()
    {
        game.Play("net stall /any", "requests");
        // The client gives up after 2 seconds and returns the default, 0 for an int. The limit of
        // 2.5 leaves no room for a second full attempt.
        Assert.Equal(0, game.Await(RestClients.Gifts(2).CallRestApi<int>(Url, ""), 2.5));
        Assert.Single(game.Asked("any"));

        game.Fake("/any", "{");
        Assert.Null(game.Await(RestClients.Gifts(2).CallRestApi<LoginResponse>(Url, "")));
        Assert.Contains($"{Url}::fail_deserialize", Assert.Single(game.TakeErrors()));
    }

    [Fact]
    public void A_request_carries_the_key_of_its_own_moment_and_a_form_goes_compressed()
    {
        List<string> sent = [];
        // Answers in place of the network. Other requests of the game may pass here too, so only
        // those to the test's URL are unpacked and noted.
        game.Outside.Peer = (request, cancellation) =>
        {
            if (request.RequestUri!.ToString() == Url)
            {
                using var body = new StreamReader(new GZipStream(request.Content!.ReadAsStream(cancellation), CompressionMode.Decompress));
                var (key, content) = (request.Headers.GetValues("apiKey").Single(), request.Content.Headers);
                sent.Add($"{key} {content.ContentType} {content.ContentEncoding} {body.ReadToEnd()}");
            }

            return Task.FromResult(new HttpResponseMessage());
        };
        var client = RestClients.CloudSaveGzip(15);

        client.SetHeader("apiKey", "one");
        // Deliberately not awaited: the header changes while this request may still be under way,
        // and it must nevertheless go out with "one".
        _ = client.CallRestApi<LoginResponse>(Url, "a=1");
        client.SetHeader("apiKey", "two");
        game.Await(client.CallRestApi<LoginResponse>(Url, "a=2"));

        Assert.Equal(["one application/x-www-form-urlencoded gzip a=1", "two application/x-www-form-urlencoded gzip a=2"], sent);
    }

    [Fact]
    public void An_expiry_is_told_once_and_before_the_state_changes()
    {
        List<LoginState> seen = [];
        // Notes the state at the moment of the event. Connected shows that listeners run before
        // the change, and the single entry that the second expiry is ignored.
        OrrinHelper.OnSessionExpired += () => seen.Add(OrrinHelper.CurrentState);

        OrrinHelper.SetSessionExpire();
        OrrinHelper.SetSessionExpire();

        Assert.Equal([LoginState.Connected], seen);
        Assert.False(game.Await(OrrinHelper.WaitReady()));
    }
}
