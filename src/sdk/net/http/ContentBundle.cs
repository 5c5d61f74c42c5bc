using System.IO.Compression;

namespace Lexiglade.Net;

/// <summary>A package of content that was downloaded: a zip archive, read in memory.</summary>
public sealed class ContentBundle
{
    private readonly ZipArchive archive;

    /// <exception cref="InvalidDataException">The bytes are no archive.</exception>
    public ContentBundle(byte[] bytes)
    {
        archive = new ZipArchive(new MemoryStream(bytes));
        Names = [.. archive.Entries.Select(entry => entry.FullName)];
    }

    public IReadOnlyList<string> Names { get; }

    public Stream? Open(string name) => archive.GetEntry(name)?.Open();
}
