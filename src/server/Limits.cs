using System.IO.Compression;

namespace Lexiglade.Server;

/// <summary>How much the server takes from anyone.</summary>
public static class Limits
{
    public const int Body = 1 << 20, LogBody = 8 << 20, FileBody = 32 << 20;

    /// <summary>A larger body is read only from a sender whose key and rate are good.</summary>
    public const int SmallBody = 64 << 10;

    /// <summary>How many bytes of larger bodies one address may send at once. Above <see cref="Body"/> they come one by one.</summary>
    public const int BytesAtOnce = 8 << 20;

    /// <summary>The bytes of replies above <see cref="SmallBody"/> that one address may be fetching: a hosted file, and lists besides.</summary>
    public const int ReplyBytesAtOnce = FileBody + BytesAtOnce;

    public const int NameLength = 40, TextLength = 500, IdLength = 128;

    /// <summary>For each account and each hosted user: keys cost nothing.</summary>
    public const int StoredBytes = 2 << 20, HeldRequests = 8;

    /// <exception cref="Refusal">It is missing, empty or too long; so with an id.</exception>
    public static string Name(string? name) => name is { Length: > 0 and <= NameLength } ? name : throw Refusal.Malformed();

    public static string Id(string? id) => id is { Length: > 0 and <= IdLength } ? id : throw Refusal.Malformed();

    /// <summary>A missing text is an empty one.</summary>
    public static string Text(string? text) => text is { Length: > TextLength } ? throw Refusal.Malformed() : text ?? "";

    internal static bool IsPacked(Call call) => "gzip".Equals(call.Header("Content-Encoding"), StringComparison.OrdinalIgnoreCase);

    /// <summary>The call with its body unpacked. Unpacking stops at the limit, whatever the body holds.</summary>
    internal static Call Unpack(Call call, int longest)
    {
        if (call.Body.Length > longest)
            throw Refusal.TooLarge();

        if (!IsPacked(call))
            return call;

        try
        {
            using var packed = new GZipStream(new MemoryStream(call.Body), CompressionMode.Decompress);
            using var body = new MemoryStream();
            byte[] piece = new byte[16 << 10];
            while (body.Length <= longest && packed.Read(piece) is > 0 and var count)
                body.Write(piece, 0, count);

            if (body.Length > longest)
                throw Refusal.TooLarge();

            // The stream takes a body that was cut short for a whole one; a whole one ends in its length.
            bool isWhole = call.Body.Length > 4 && BitConverter.ToUInt32(call.Body.AsSpan(^4)) == body.Length;
            return isWhole ? call with { Body = body.ToArray() } : throw Refusal.Malformed();
        }
        catch (InvalidDataException)
        {
            throw Refusal.Malformed();
        }
    }
}
