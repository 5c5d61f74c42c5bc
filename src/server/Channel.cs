using System.Security.Cryptography;
using System.Text;

namespace Lexiglade.Server;

/// <summary>The veil over some queries and replies: AES-128 in CBC mode, with the key as its own vector, sent as Base64.</summary>
public sealed class Channel(string key)
{
    private readonly byte[] bytes = Encoding.UTF8.GetBytes(key);

    public string Seal(string text)
    {
        using var cipher = Cipher();
        return Convert.ToBase64String(cipher.EncryptCbc(Encoding.UTF8.GetBytes(text), bytes));
    }

    /// <summary>The pairs of a sealed query, which are not escaped; none at all when it cannot be read, for whatever reason.</summary>
    public ILookup<string, string> OpenQuery(string? query) =>
        Open(query ?? "").Split('&').Select(pair => pair.Split('=', 2)).Where(pair => pair.Length == 2)
            .ToLookup(pair => pair[0], pair => pair[1]);

    private string Open(string text)
    {
        try
        {
            using var cipher = Cipher();
            return Encoding.UTF8.GetString(cipher.DecryptCbc(Convert.FromBase64String(text), bytes));
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            return "";
        }
    }

    private Aes Cipher()
    {
        var cipher = Aes.Create();
        cipher.Key = bytes;
        return cipher;
    }
}
