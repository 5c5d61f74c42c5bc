/*
 * Starts WebHost on the loopback address and talks to it with a real HttpClient, to check what
 * TestServer's direct calls pass by: body limits, headers, path decoding, addresses and
 * certificates. Tests ask for port 0, let the system choose a free one, and read the result from
 * the host's Address. xUnit makes a new instance for each case, so each has its own back end and
 * temporary file.
 */
using System.Net;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Lexiglade.Server.Tests;

/// <summary>Over real Kestrel, on a port of this machine.</summary>
public sealed class WebHostTests : IDisposable
{
    private readonly Backend backend = new(new BackendSetup { Heartbeat = TimeSpan.FromSeconds(1) });
    /// <summary>
    /// GetTempFileName also creates the file, empty, and the certificate test relies on that.
    /// </summary>
    private readonly string file = Path.GetTempFileName();

    private static CancellationToken Stop => TestContext.Current.CancellationToken;

    /// <summary>
    /// Each test's host is disposed at the end of its method, so it has stopped before its back end
    /// goes.
    /// </summary>
    public void Dispose()
    {
        backend.Dispose();
        File.Delete(file);
    }

    private static async Task<JObject> Read(Task<HttpResponseMessage> sent) =>
        JObject.Parse(await (await sent).Content.ReadAsStringAsync(Stop));

    [Fact]
    public async Task It_refuses_bad_bodies_and_goes_on_to_hold_and_answer_requests()
    {
        await using var host = await WebHost.Start(backend, "http://127.0.0.1:0");
        using var client = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { BaseAddress = new Uri(host.Address) };
        // The client asks before it sends a body, so an early refusal arrives as a status and not
        // as a connection broken during the upload.
        client.DefaultRequestHeaders.ExpectContinue = true;
        // The 50 MiB of zeros pack into a far smaller body, so this case tests the size after
        // unpacking.
        var bomb = new ByteArrayContent(TestServer.Gzip(new byte[50 << 20])) { Headers = { ContentEncoding = { "gzip" } } };
        foreach (var (body, status) in new[] { (bomb, 413), (new ByteArrayContent(new byte[2 << 20]), 413), (new StringContent("<"), 400) })
            Assert.Equal(status, (int)(await client.PostAsync("/account/Login", body, Stop)).StatusCode);

        // This must come before the key becomes a default header below.
        Assert.Equal(HttpStatusCode.Unauthorized, (await client.PostAsync("/shared/Read", null, Stop)).StatusCode);
        Assert.Equal(14, (await client.SendAsync(new(HttpMethod.Head, "/api/time.php"), Stop)).Content.Headers.ContentLength);

        var user = await Read(client.PostAsync("/hosted/signin", null, Stop));
        client.DefaultRequestHeaders.Add("apikey", $"{user["token"]}");
        string inbox = $"/hosted/db/push/{user["uid"]}", tag = $"{(await Read(client.GetAsync(inbox, Stop)))["tag"]}";
        // Nothing has changed since this tag, yet the request must end, and with the same tag.
        Assert.Equal(tag, $"{(await Read(client.GetAsync($"{inbox}?unless={tag}", Stop)))["tag"]}");

        // Decoded once, "50%2541" is "50%41"; decoded twice it would be "50A". The next assertion
        // thus proves a single decoding.
        await client.PutAsync($"{inbox}/50%2541", new StringContent("1"), Stop);
        Assert.Equal("""{"50%41":1}""", Json.Write((await Read(client.GetAsync($"{inbox}?unless={tag}", Stop)))["value"]));

        // The first host still holds this port, so the second start must fail.
        var taken = await Assert.ThrowsAsync<OperatorError>(() => WebHost.Start(backend, host.Address));
        Assert.Contains("cannot listen", taken.Message);
    }

    [Theory]
    [InlineData("http://example.com:0", "IP address")]
    [InlineData("http://me@127.0.0.1:0", "IP address")]
    [InlineData("http:127.0.0.1", "no address")]
    public async Task It_listens_on_no_name(string address, string why) =>
        Assert.Contains(why, (await Assert.ThrowsAsync<OperatorError>(() => WebHost.Start(backend, address))).Message);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task It_speaks_https_with_its_certificate(bool asPem)
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        using var made = new CertificateRequest("CN=localhost", key, HashAlgorithmName.SHA256)
            .CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddDays(1));
        // The file is still empty here, so it holds no certificate.
        await Assert.ThrowsAsync<OperatorError>(() => WebHost.Start(backend, "https://127.0.0.1:0", file));
        // Both forms go into the same file name, so the host cannot tell them apart by extension.
        if (asPem)
            File.WriteAllText(file, $"{made.ExportCertificatePem()}\n{key.ExportPkcs8PrivateKeyPem()}");
        else
            File.WriteAllBytes(file, made.Export(X509ContentType.Pkcs12));

        await using var host = await WebHost.Start(backend, "https://127.0.0.1:0", file);
        // No authority vouches for a self-signed certificate, so the client accepts exactly the
        // one made above, by its thumbprint.
        using var client = new HttpClient(new HttpClientHandler
        {
            UseProxy = false,
            ServerCertificateCustomValidationCallback = (_, shown, _, _) => shown?.Thumbprint == made.Thumbprint,
        });
        Assert.Equal("success", $"{(await Read(client.PostAsync($"{host.Address}/account/CreateId", null, Stop)))["result"]}");
    }
}
