/*
 * Splits a call's body into the parts of a multipart form, as bytes, so that file contents stay
 * unchanged. AllOf cuts the body at each border, and Read separates a slice's headers from its
 * content.
 */
using System.Net.Http.Headers;
using System.Text;

namespace Lexiglade.Server;

/// <summary>One part of a multipart form. ASP.NET has a reader for forms, but is not available inside the game.</summary>
internal sealed record FormPart(string? Name, string? FileName, byte[] Bytes)
{
    private const string Disposition = "Content-Disposition:";
    private const int MostParts = 8, LongestHead = 4 << 10;

    public string Text => Encoding.UTF8.GetString(Bytes);

    /// <exception cref="Refusal">The body is no such form, or is incomplete.</exception>
    public static List<FormPart> AllOf(Call call)
    {
        // The border includes the line break before it, which so stays out of a part's bytes. The
        // body itself starts without that break: for the boundary x, the border has 5 bytes, and
        // the body must start with the last 3, "--x".
        byte[] border = Encoding.UTF8.GetBytes($"\r\n--{BoundaryOf(call)}");
        ReadOnlySpan<byte> rest = call.Body;
        if (!rest.StartsWith(border.AsSpan(2)))
            throw Refusal.Malformed();

        List<FormPart> parts = [];
        for (rest = rest[(border.Length - 2)..]; !rest.StartsWith("--"u8);)
        {
            int end = rest.IndexOf(border);
            // Without a further border, end is -1, and the refusal comes before any slicing. A
            // ninth part is refused too.
            parts.Add(end >= 0 && parts.Count < MostParts ? Read(rest[..end]) : throw Refusal.Malformed());
            rest = rest[(end + border.Length)..];
        }

        return parts;
    }

    private static string BoundaryOf(Call call) => MediaTypeHeaderValue.TryParse(call.Header("Content-Type"), out var type)
        && type.Parameters.FirstOrDefault(each => each.Name.Equals("boundary", StringComparison.OrdinalIgnoreCase))?.Value is { } boundary
            ? Limits.Id(boundary.Trim('"'))
            : throw Refusal.Malformed();

    private static FormPart Read(ReadOnlySpan<byte> part)
    {
        int head = part.IndexOf("\r\n\r\n"u8);
        if (head is < 0 or > LongestHead)
            throw Refusal.Malformed();

        string? line = Encoding.UTF8.GetString(part[..head]).Split("\r\n")
            .FirstOrDefault(header => header.StartsWith(Disposition, StringComparison.OrdinalIgnoreCase));
        // Without a disposition header, line is null, which does not parse, so the part is
        // refused.
        return ContentDispositionHeaderValue.TryParse(line?[Disposition.Length..], out var names)
            ? new FormPart(names.Name?.Trim('"'), names.FileName?.Trim('"'), part[(head + 4)..].ToArray())
            : throw Refusal.Malformed();
    }
}
