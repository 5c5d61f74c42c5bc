using System.IO.Compression;

namespace Lexiglade.Server;

/// <summary>The limits for what anyone may send to the server.</summary>
public static class Limits
{
    public const int Body = 1 << 20, LogBody = 8 << 20, FileBody = 32 << 20;

    /// <summary>A body with more bytes than this is read only after the sender's key and rate were checked.</summary>
    public const int SmallBody = 64 << 10;

    /// <summary>How many bytes of large bodies one address may send at once. Bodies above <see cref="Body"/> come one by one.</summary>
    public const int BytesAtOnce = 8 << 20;

    /// <summary>How many bytes of replies above <see cref="SmallBody"/> one address may be fetching at once.</summary>
    public const int ReplyBytesAtOnce = FileBody + BytesAtOnce;

    public const int NameLength = 40, TextLength = 500, IdLength = 128;

    /// <summary>The limits for each account and each hosted user. They are low because a key costs nothing.</summary>
    public const int StoredBytes = 2 << 20, HeldRequests = 8;

    /// <exception cref="Refusal">The name is missing, empty or too long.</exception>
    public static string Name(string? name) => name is { Length: > 0 and <= NameLength } ? name : throw Refusal.Malformed();

    public static string Id(string? id) => id is { Length: > 0 and <= IdLength } ? id : throw Refusal.Malformed();

    /// <summary>Returns an empty text if there is none.</summary>
    public static string Text(string? text) => text is { Length: > TextLength } ? throw Refusal.Malformed() : text ?? "";

    internal static bool IsPacked(Call call) => "gzip".Equals(call.Header("Content-Encoding"), StringComparison.OrdinalIgnoreCase);

    /// <summary>Returns the call with its body unpacked. Stops at the limit, however much the body contains.</summary>
    internal static Call Unpack(Call call, int longest)
    {
        if (call.Body.Length > longest)
            throw Refusal.TooLarge();

        if (!IsPacked(call))
            return call;

        // The game packs only its cloud save. A few kilobytes from many senders could otherwise fill the memory.
        longest = Math.Min(longest, Body);
        try
        {
            using var packed = new GZipStream(new MemoryStream(call.Body), CompressionMode.Decompress);
            using var body = new MemoryStream();
            byte[] piece = new byte[16 << 10];
            while (body.Length <= longest && packed.Read(piece) is > 0 and var count)
                body.Write(piece, 0, count);

            if (body.Length > longest)
                throw Refusal.TooLarge();

            // The stream reports no error for an incomplete body. A complete one ends with its length.
            bool isWhole = call.Body.Length > 4 && BitConverter.ToUInt32(call.Body.AsSpan(^4)) == body.Length;
            return isWhole ? call with { Body = body.ToArray() } : throw Refusal.Malformed();
        }
        catch (InvalidDataException)
        {
            throw Refusal.Malformed();
        }
    }
}
