/*
 * Turns text into gzip bytes and back through GZipCompressor. The file methods hold the whole
 * content in memory and replace a target file that already exists.
 */
using Lexiglade.Net;

namespace Lexiglade.Analytics;

/// <summary>Compresses texts and text files with gzip, and decompresses them.</summary>
public static class Compressor
{
    public static byte[] CompressFromString(string text) => GZipCompressor.Compress(text);
    public static string DecompressFromBytes(byte[] bytes) => GZipCompressor.Decompress(bytes);

    public static void CompressFile(string fromFile, string toFile) =>
        File.WriteAllBytes(toFile, CompressFromString(File.ReadAllText(fromFile)));

    public static void DecompressFile(string fromFile, string toFile) =>
        File.WriteAllText(toFile, DecompressFromBytes(File.ReadAllBytes(fromFile)));
}
