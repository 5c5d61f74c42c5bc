using System.Security.Cryptography;
using System.Text;

namespace Lexiglade.Server;

/// <summary>Creates ids that nobody can guess, and passwords and keys, of which the server stores only a hash.</summary>
public static class Secrets
{
    public static string NewId() => RandomNumberGenerator.GetHexString(24, lowercase: true);

    /// <summary>Returns a random text of 256 bits.</summary>
    public static string NewSecret() => RandomNumberGenerator.GetHexString(64, lowercase: true);

    public static string Hash(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
}
