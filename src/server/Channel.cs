using System.Security.Cryptography;
using System.Text;

namespace Lexiglade.Server;

/// <summary>Encrypts some queries and replies: AES-128 in CBC mode, as Base64. The key is also the initialisation vector.</summary>
public sealed class Channel(string key)
{
    private readonly byte[] bytes = Encoding.UTF8.GetBytes(key);

    public string Seal(string text)
    {
        using var cipher = Cipher();
        return Convert.ToBase64String(cipher.EncryptCbc(Encoding.UTF8.GetBytes(text), bytes));
    }

    /// <summary>Decrypts a query, and returns its pairs, which are not escaped. Returns no pairs if the query cannot be read.</summary>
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
