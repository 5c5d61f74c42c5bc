namespace Lexiglade.Device;

/// <summary>Files that publishers put on the server. Nothing is tried twice: a failure is a <see cref="HostedException"/>.</summary>
public static class HostedFiles
{
    /// <summary>A slow line must get a whole file through before any reply comes.</summary>
    private const double UploadPatience = 600;

    /// <summary>The file comes whole or not at all.</summary>
    /// <param name="progress">Told the bytes received, and the bytes in all.</param>
    public static async Task Download(
        string path, string file, Action<long, long>? progress = null, CancellationToken cancellation = default)
    {
        byte[] bytes = await new HostedRequest("GET", $"files/{HostedRequest.Escape(path)}") { Progress = progress }.Send(cancellation);
        cancellation.ThrowIfCancellationRequested();
        await Workers.Run(() =>
        {
            File.WriteAllBytes($"{file}.new", bytes);
            File.Move($"{file}.new", file, overwrite: true);
        });
    }

    public static async Task Upload(string path, string file, string type)
    {
        if (type.Any(char.IsControl))
            throw new HostedException(HostedError.Invalid, "That is no content type.");

        byte[] bytes = await Workers.Run(() => File.ReadAllBytes(file));
        HostedRequest.Read(await new HostedRequest("PUT", $"files/{HostedRequest.Escape(path)}", bytes, type) { Patience = UploadPatience }
            .Send());
    }
}
