namespace Lexiglade.Device;

/// <summary>Files that publishers put on the server. No request is repeated: a failure throws a <see cref="HostedException"/>.</summary>
public static class HostedFiles
{
    /// <summary>In seconds. A slow connection must send the whole file before the server replies.</summary>
    private const double UploadPatience = 600;

    /// <summary>Downloads a file. An incomplete one is never stored.</summary>
    /// <param name="progress">Called with the number of bytes received, and the size of the file.</param>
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
