using System.IO.Compression;
using System.Text;

namespace Lexiglade.Net;

/// <summary>Turns a text into gzip bytes and back, on any thread. Bytes that are no gzip throw.</summary>
public static class GZipCompressor
{
    public static byte[] Compress(string str)
    {
        using var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionMode.Compress))
            gzip.Write(Encoding.UTF8.GetBytes(str));

        return packed.ToArray();
    }

    public static string Decompress(byte[] cmpData)
    {
        using var reader = new StreamReader(new GZipStream(new MemoryStream(cmpData), CompressionMode.Decompress));
        return reader.ReadToEnd();
    }
}
