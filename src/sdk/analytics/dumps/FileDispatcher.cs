/*
 * Posts each dump as its own multipart form, run by a routine on the holder component. Dispatch
 * starts one routine for each path, and each routine waits for Send and then passes the outcome to
 * endCall. Results arrive one by one, so the caller has to count them to know when all uploads
 * have ended.
 */
using System.Text;
using Lexiglade.Net;

namespace Lexiglade.Analytics;

/// <summary>Uploads dumps at the same time, one form for each.</summary>
public sealed class FileDispatcher(Component? holder)
{
    /// <summary>Ends an upload to a silent server, so that the player gets an answer.</summary>
    private const double TimeOutSeconds = 60;

    private readonly Component holder = holder ?? throw new ArgumentNullException(nameof(holder), "A component must run the uploads.");

    /// <param name="endCall">Called once for each request, with its result.</param>
    public void Dispatch(string? url, IEnumerable<string> filePaths, Action<WebRequestError> endCall)
    {
        foreach (string path in filePaths)
            holder.StartRoutine(Upload(url, path, endCall));
    }

    private static IEnumerator<Wait> Upload(string? url, string path, Action<WebRequestError> endCall)
    {
        var sending = Send(url, path);
        yield return sending;
        endCall(sending.Outcome());
    }

    private static async Task<WebRequestError> Send(string? url, string path)
    {
        string name = Path.GetFileName(path), boundary = Chance.NewUnseededGuid().ToString("N");
        byte[]? dump = null;
        LogStorageBase.Try(() => dump = File.ReadAllBytes(path));
        // An unreadable file becomes an error result, not an exception, so endCall still runs and
        // a caller that counts results, such as LogFileUploadHelper, reaches its total.
        if (dump == null)
            return WebRequestError.Unusable($"{name} cannot be read.");

        var headers = new Dictionary<string, string> { ["Content-Type"] = $"multipart/form-data; boundary={boundary}" };
        using var request = new Transfer(HttpMethod.Post, url, Form(boundary, name, dump), headers);
        Log.Info($"Send : zip file ({name})");
        var error = await request.SendWithin(TimeOutSeconds);
        if (error.text == null)
            Log.Info($"File upload complete! (Response : {(request.Text == "" ? "0" : request.Text)})");
        else if (error.IsOutage)
            Log.Warning(error.text);
        else
            Log.Error(error.text);

        return error;
    }

    private static byte[] Form(string boundary, string name, byte[] dump)
    {
        const string Named = "Content-Disposition: form-data; name=";
        string head = $"--{boundary}\r\n{Named}\"file\"; filename=\"{name}\"\r\nContent-Type: application/zip\r\n\r\n";
        // The username is the second part of the file name: "game_ab-1_time.zip" gives "ab-1", and
        // a name without an underscore gives an empty field. This relies on MakeFileName, which
        // replaces underscores in the user's id, and on a repo id without any.
        string tail = $"\r\n--{boundary}\r\n{Named}\"username\"\r\n\r\n{name.Split('_').ElementAtOrDefault(1)}\r\n--{boundary}--\r\n";
        return [.. Encoding.UTF8.GetBytes(head), .. dump, .. Encoding.UTF8.GetBytes(tail)];
    }
}
