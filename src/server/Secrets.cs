using System.Security.Cryptography;
using System.Text;

namespace Lexiglade.Server;

/// <summary>Ids that no one can guess, and the passwords and keys that the server hands out but does not keep.</summary>
public static class Secrets
{
    public static string NewId() => RandomNumberGenerator.GetHexString(24, lowercase: true);

    /// <summary>256 bits.</summary>
    public static string NewSecret() => RandomNumberGenerator.GetHexString(64, lowercase: true);

    public static string Hash(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
}
