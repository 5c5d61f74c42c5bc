using System.Security.Cryptography;
using System.Text;
using Q7RModule.ConfigurationSystem;

namespace Lexiglade.Net;

/// <summary>The cipher of the server's encrypted queries. Its key is in every copy of the game: it hides nothing from a player.</summary>
public static class Encryptor
{
    private const int BlockBytes = 16;

    private static readonly ArgumentCheck Check = new(nameof(Encryptor));

    private sealed class State
    {
        /// <summary>Also used as the initialisation vector.</summary>
        public readonly byte[] Key = Encoding.UTF8.GetBytes(Configuration.Get("ChannelKey", ""));
    }

    private static byte[] Key => Run.State<State>().Key;

    public static string Encrypt(string text) => Encrypt(text, Key, Key);
    public static string Encrypt(string text, byte[] key, byte[] iv) => Cipher.Encrypt(text, key, iv);

    public static string Decrypt(string text) => Decrypt(text, Key, Key);

    /// <summary>Like <see cref="Cipher.Decrypt"/>, but checks only the last byte of the padding.</summary>
    public static string Decrypt(string text, byte[] key, byte[] iv) =>
        Cipher.TextOf(PKCS7_UnPad(Cipher.Open(text, key, iv, PaddingMode.None)));

    public static byte[] PKCS7_Pad(byte[] data)
    {
        int count = BlockBytes - data.Length % BlockBytes;
        return [.. data, .. Enumerable.Repeat((byte)count, count)];
    }

    public static byte[] PKCS7_UnPad(byte[] data) =>
        data is [.., var count] && count <= data.Length ? data[..^count] : throw new CryptographicException("The padding does not fit.");

    /// <summary>
    /// Combines the low byte of each character with the repeated key by XOR. Returns an empty text if the key is missing.
    /// </summary>
    public static string EncodeWithKey(string? text, string? key)
    {
        Check.NotEmpty(text);
        Check.NotEmpty(key);
        return text == null || string.IsNullOrEmpty(key)
            ? ""
            : Convert.ToBase64String(text.Select((letter, i) => (byte)(letter ^ key[i % key.Length])).ToArray());
    }
}
