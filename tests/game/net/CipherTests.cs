/*
 * Checks the AES channel and the keyed encoder against fixed texts, and the request classes
 * against a scripted peer. The network tests put a delegate into game.Outside.Peer, which builds
 * the reply and can note what was sent. xUnit creates the class anew for each test case, so each
 * starts its own game and Dispose ends it.
 */
using System.Net;
using Lexiglade.Net;

namespace Lexiglade.Tests;

public sealed class CipherTests : IDisposable
{
    private const string Url = "https://peer.test/path?data=";

    private readonly Game game = Game.Start(app: new App());

    public void Dispose() => game.Dispose();

    // The expected texts come from `openssl enc -aes-128-cbc`, with the key's bytes for key and vector.
    [Theory]
    [InlineData("", "7Uf+4FRcP6fdBw1EuG6Y2Q==")]
    [InlineData("sixteen letters!", "08twMaRjIAYpRQ9JT0lnxk+D5PLz9z4ubBWeLb0SI6o=")]
    [InlineData("fünfzehn Zeichén", "gWxVFljAZ1jtZ5dDNM0TcgvhNF/eyHk/xZG1JI/ft34=")]
    public void The_channel_speaks_plain_AES(string text, string sent)
    {
        // Sixteen ASCII bytes are both an AES-128 key and one AES block, so the same array can
        // serve as key and as vector.
        byte[] key = [.. "0123456789abcdef"u8];
        Assert.Equal(sent, Encryptor.Encrypt(text, key, key));
        Assert.Equal((text, text), (Encryptor.Decrypt(sent, key, key), Cipher.Decrypt(sent, key, key)));
    }

    /// <summary>
    /// The key "ab" runs a, b, a, b over the text. The first two characters cancel out to 0, 'c' ^
    /// 'a' is 2, and U+0141 is cut to its low byte 0x41 before it meets 'b'.
    /// </summary>
    [Fact]
    public void The_keyed_encoder_repeats_its_key_and_keeps_low_bytes() =>
        Assert.Equal([0, 0, 2, 0x41 ^ 'b'], Convert.FromBase64String(Encryptor.EncodeWithKey("abc\u0141", "ab")));

    /// <summary>
    /// The first reply fails as Base64. The second is valid Base64 but gives three bytes, which is
    /// no whole AES block, so it fails one step later.
    /// </summary>
    [Theory]
    [InlineData("no base64!")]
    [InlineData("AAAA")]
    public void A_reply_that_does_not_decrypt_is_empty_and_one_error(string reply)
    {
        game.Outside.Peer = (_, _) => Task.FromResult(new HttpResponseMessage { Content = new StringContent(reply) });
        Assert.Equal("", game.Await(CorvellaRequest.GetAsync(Url, new Dictionary<string, string> { ["a"] = "1" })));
        Assert.Contains("decrypt Fail", Assert.Single(game.TakeErrors()));
    }

    [Fact]
    public void The_older_requests_use_a_header_once_and_only_callbacks_see_an_error_status()
    {
        List<string> seen = [], replies = [];
        game.Outside.Peer = async (request, cancellation) =>
        {
            string body = request.Content == null ? "" : await request.Content.ReadAsStringAsync(cancellation);
            seen.Add($"{request.Method} {request.Headers.Contains("X-Once")} {body}");
            return new HttpResponseMessage(HttpStatusCode.NotFound) { Content = new StringContent("gone") };
        };

        // The header is set once and must go out with the GET alone; the PUT and the POST after it
        // report False.
        Request.SetHeader("X-Once", "yes");
        Request.GET(Url, replies.Add);
        Request.PUT(Url, "PATCH", [.. "x"u8], replies.Add);
        Assert.Equal("", game.Await(Request.PostAsync(Url, new Dictionary<string, string> { ["a b"] = "c&d" })));
        // With the device offline the last POST reaches neither the peer nor its callback, so both
        // lists end without an entry for it.
        game.Outside.Online = false;
        Request.POST(Url, new Dictionary<string, string>(), replies.Add);
        game.Wait(1);

        Assert.Equal(["GET True ", "PATCH False x", "POST False a+b=c%26d"], seen);
        Assert.Equal(["gone", "gone"], replies);
        // Two callbacks got the body "gone" without a log entry; the one error belongs to
        // PostAsync, which returned an empty text instead.
        Assert.Contains("404", Assert.Single(game.TakeErrors()));
    }
}
