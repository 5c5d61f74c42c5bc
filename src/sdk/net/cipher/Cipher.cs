using System.Security.Cryptography;
using System.Text;

namespace Lexiglade.Net;

/// <summary>Encrypts a text to Base64 with AES in CBC mode, and decrypts it. Wrong input throws.</summary>
public static class Cipher
{
    public static string Encrypt(string plainText, byte[] key, byte[] iv)
    {
        using var aes = With(key);
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(plainText), iv));
    }

    public static string Decrypt(string cipherText, byte[] key, byte[] iv) => TextOf(Open(cipherText, key, iv, PaddingMode.PKCS7));

    internal static byte[] Open(string cipherText, byte[] key, byte[] iv, PaddingMode padding)
    {
        using var aes = With(key);
        return aes.DecryptCbc(Convert.FromBase64String(cipherText), iv, padding);
    }

    /// <summary>UTF-8, unless a byte-order mark names another encoding.</summary>
    internal static string TextOf(byte[] bytes)
    {
        using var reader = new StreamReader(new MemoryStream(bytes), Encoding.UTF8);
        return reader.ReadToEnd();
    }

    private static Aes With(byte[] key)
    {
        var aes = Aes.Create();
        aes.Key = key;
        return aes;
    }
}
