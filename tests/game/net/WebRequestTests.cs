/*
 * Tests the web request helpers against a scripted peer: how success and failure are reported,
 * when a request times out, and what is sent. Answer and NeverAnswer set the peer before a request
 * starts, and simulated time then moves only through game, so timeouts are exact and cost no real
 * waiting. Most requests end in a pair of error record and reply. The record tells a network
 * error, an HTTP error or a text with neither flag, and the text is empty only on success.
 */
using System.IO.Compression;
using System.Net;
using System.Text;
using Lexiglade.Net;

namespace Lexiglade.Tests;

public sealed class WebRequestTests : IDisposable
{
    private const string Url = "https://peer.test/path";

    private readonly Game game = Game.Start(app: new App());

    public void Dispose() => game.Dispose();

    private void Answer(Func<HttpRequestMessage, HttpResponseMessage> reply) =>
        game.Outside.Peer = (request, _) => Task.FromResult(reply(request));
    private void NeverAnswer() => game.Outside.Peer = (_, _) => new TaskCompletionSource<HttpResponseMessage>().Task;

    /// <summary>
    /// An HTTP error keeps the body of the reply. An address that is missing, malformed or not a
    /// web address ends as a network error with an empty body, whatever the peer would have said.
    /// </summary>
    [Theory]
    [InlineData(Url, 200, false, false, "body")]
    [InlineData(Url, 500, false, true, "body")]
    [InlineData(Url, 302, false, true, "body")] // a redirect that could not be followed
    [InlineData("", 200, true, false, "")]
    [InlineData(null, 200, true, false, "")]
    [InlineData("not an address", 200, true, false, "")]
    [InlineData("file:///etc/hostname", 200, true, false, "")]
    public void A_request_ends_in_a_record_and_every_failure_has_a_text(string? url, int status, bool network, bool http, string body)
    {
        Answer(_ => new HttpResponseMessage((HttpStatusCode)status) { Content = new StringContent("body") });
        var (error, reply) = game.Await(WebRequestHelper.Get(url, 5));
        Assert.Equal((network, http, body), (error.isNetworkError, error.isHttpError, reply));
        Assert.Equal(network || http, !string.IsNullOrEmpty(error.text));
    }

    [Fact]
    public void A_reply_that_cannot_be_unpacked_is_no_fault_of_the_network()
    {
        // Reading this stream throws when the unpacking starts, so the failure arises after the
        // reply has arrived. Neither flag is set then, and only the text tells of it.
        var rubbish = new GZipStream(new MemoryStream("not packed"u8.ToArray()), CompressionMode.Decompress);
        Answer(_ => new HttpResponseMessage { Content = new StreamContent(rubbish) });
        var (error, _) = game.Await(WebRequestHelper.Get(Url, 5));
        Assert.True(error is { isNetworkError: false, isHttpError: false, text.Length: > 0 }, error.ToString());
    }

    /// <summary>
    /// The limit is 4 MiB, 4194304 bytes, and is itself still allowed. One byte more is a network
    /// error, and the callback of Request.GET is not run, so heard stays null and not 0.
    /// </summary>
    [Theory]
    [InlineData(4 << 20, true)]
    [InlineData((4 << 20) + 1, false)]
    public void A_reply_that_is_too_long_is_no_reply_and_not_an_empty_one(int length, bool isHeard)
    {
        Answer(_ => new HttpResponseMessage { Content = new ByteArrayContent(new byte[length]) });
        int? heard = null;
        Request.GET(Url, text => heard = text.Length);
        var (error, _) = game.Await(WebRequestHelper.Get(Url, 5));
        Assert.Equal((isHeard ? length : null, !isHeard), (heard, error.isNetworkError));
    }

    [Fact]
    public void A_reply_that_never_ends_is_given_up()
    {
        // A byte each second keeps within the 5 seconds allowed between bytes, so only a limit on
        // the whole request can end this one.
        Answer(_ => new HttpResponseMessage { Content = new StreamContent(new Drip(1000, 1)) });
        Assert.Equal("timeout", game.Await(WebRequestHelper.Get(Url, 5), 31).error.text);
    }

    [Fact]
    public void Posts_carry_the_callers_headers_or_else_their_own_type()
    {
        var seen = new List<string>();
        Answer(request =>
        {
            byte[] body = request.Content!.ReadAsByteArrayAsync().Result;
            // A gzip stream starts with the bytes 1F 8B and then 8 for deflate. Checking them
            // shows whether the body was really packed.
            string text = body is [0x1F, 0x8B, 8, ..] ? $"gzip {GZipCompressor.Decompress(body)}" : Encoding.UTF8.GetString(body);
            seen.Add($"{request.Content.Headers.ContentType}|{request.Headers}|{text}".ReplaceLineEndings(""));
            return new HttpResponseMessage();
        });
        Dictionary<string, string> headers = new() { ["Content-Type"] = "application/json", ["apiKey"] = "a b" };

        game.Await(WebRequestHelper.Post(Url, "ä", 5, headers: null));
        game.Await(WebRequestHelper.Post(Url, "{}", 5, headers));
        game.Await(WebRequestHelper.Post(Url, "x"u8.ToArray(), 5));
        game.Await(WebRequestHelper.PostForGzip(Url, "a=ü", 5, new Dictionary<string, string>()));
        game.Await(WebRequestHelper.PostForGzip(Url, "", 5, new Dictionary<string, string>()));
        // Without headers the type follows the kind of body; with a dictionary, even an empty one,
        // it comes from there or is left out. An empty text is sent as an empty body and not
        // packed.
        Assert.Equal(["text/plain||ä", "application/json|apiKey: a b|{}", "application/octet-stream||x", "||gzip a=ü", "||"], seen);

        headers["forged"] = "b\r\nc: d";
        // The line break is refused during the call itself, not through the returned task, so
        // nothing is awaited here.
        Assert.Throws<FormatException>(() => { _ = WebRequestHelper.Post(Url, "", 5, headers); });
    }

    /// <summary>
    /// The limit is 1 second. Ten bytes 0.9 seconds apart take over 9 seconds in all and still
    /// succeed, while a first gap of 1.2 seconds fails.
    /// </summary>
    [Theory]
    [InlineData(.9, null)]
    [InlineData(1.2, "timeout")]
    public void Only_a_gap_in_the_download_times_out(double gap, string? trouble)
    {
        Answer(_ => new HttpResponseMessage { Content = new StreamContent(new Drip(10, gap)) });
        var shares = new List<float>();
        WebRequestError? ended = null;
        WebRequestHelper.Get(Url, 1, (error, _) => ended = error, shares.Add);
        game.Until(() => ended != null, 20);
        Assert.Equal(trouble, ended!.Value.text);
        Assert.Equal(trouble == null, shares.Count >= 9);
    }

    [Fact]
    public void Long_frames_and_the_background_time_nothing_out()
    {
        NeverAnswer();
        var request = WebRequestHelper.Get(Url, 1);
        // Ten frames of 0.6 seconds make 6 seconds against a limit of 1, yet the request goes on:
        // a long frame does not count in full towards the timeout.
        game.Host.Step(10, seconds: .6);
        game.Play("pause", "wait 600", "resume", "wait 0.5");
        Assert.False(request.IsCompleted);
        Assert.Equal((WebRequestError.Network("timeout"), null), game.Await(request));
    }

    [Fact]
    public void Stopping_tells_a_callback_and_fails_an_awaiter()
    {
        NeverAnswer();
        var heard = new List<string?>();
        int first = WebRequestHelper.Get(Url, 5, (error, _) => heard.Add($"first {error.text}"));
        int second = WebRequestHelper.Head(Url, 5, (error, _) => heard.Add($"second {error.text}"));
        var awaited = WebRequestHelper.Get(Url, 5);
        // Requests are numbered one after the other, and the first number here is 2.
        Assert.Equal((2, 3), (first, second));

        WebRequestHelper.StopRequest(second);
        // An unknown number is ignored.
        WebRequestHelper.StopRequest(99);
        game.Step(2);
        Assert.Equal(["second canceled"], heard);
        WebRequestHelper.CancelAllRequest();
        Assert.Equal("Canceled", Assert.Throws<OperationCanceledException>(() => game.Await(awaited)).Message);
        Assert.Equal(["second canceled", "first canceled"], heard);
    }

    [Fact]
    public void A_bundle_is_downloaded_once_for_its_hash_and_rubbish_is_told_as_such()
    {
        using var zip = new MemoryStream();
        // The archive writes its directory when it is disposed, so this must end before the bytes
        // are taken. ToArray still works on the memory stream that is closed along with it.
        using (var archive = new ZipArchive(zip, ZipArchiveMode.Create))
            archive.CreateEntry("levels.bin");

        var heard = new List<string?>();
        void Download(byte[] served, uint hash)
        {
            Answer(_ => new HttpResponseMessage { Content = new ByteArrayContent(served) });
            WebRequestHelper.DownloadAssetBundle(Url, (UInt128)hash, 5, (error, bundle) => heard.Add(error.text ?? bundle!.Names.Single()));
            game.Step(2);
        }

        Download(zip.ToArray(), 1);
        // The hash is known from the first download, so the stored bundle is used and the rubbish
        // served now has no effect.
        Download([1, 2, 3], 1);
        Download([1, 2, 3], 2);
        Assert.Equal(["levels.bin", "levels.bin", "The reply is no content bundle."], heard);
    }

    /// <summary>
    /// All failures give an empty text, but only the 404 is logged as an error. At 0.5 seconds a
    /// byte, the ten bytes need 5 seconds and overrun the limit of three.
    /// </summary>
    [Theory]
    [InlineData(200, .1, "xxxxxxxxxx", 0)]
    [InlineData(404, .1, "", 1)]
    [InlineData(503, .1, "", 0)]
    [InlineData(200, .5, "", 0)] // still arriving after three seconds
    public void The_plain_get_has_three_seconds_in_all_and_answers_a_failure_with_nothing(int status, double gap, string reply, int errors)
    {
        Answer(_ => new HttpResponseMessage((HttpStatusCode)status) { Content = new StreamContent(new Drip(10, gap)) });
        Assert.Equal(reply, game.Await(CorvellaRequest.GetAsyncWithoutEncrypt(Url)));
        Assert.Equal(errors, game.TakeErrors().Count);
    }

    /// <summary>A reply that comes one byte at a time.</summary>
    private sealed class Drip(int length, double gap) : MemoryStream([.. Enumerable.Repeat((byte)'x', length)])
    {
        /// <summary>
        /// Waits before every read, including the last one that returns 0 and marks the end, so ten
        /// bytes take eleven gaps.
        /// </summary>
        public override async ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancellationToken = default)
        {
            await Wait.Seconds(gap);
            return Read(buffer.Span[..1]);
        }
    }
}
