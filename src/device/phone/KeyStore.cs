using System.Security.Cryptography;
using System.Text;

namespace Lexiglade.Device;

/// <summary>Stands in for the phone's secure key storage: it seals a secret with a key in a file that only the user can read.</summary>
public static class KeyStore
{
    public const string FileName = "key";

    private const int KeyBytes = 32;
    private const int NonceBytes = 12;
    private const int TagBytes = 16;

    private static string KeyFile => Path.Combine(Run.DataFolder, "device", FileName);

    /// <summary>None, with a log line, when no key can be kept.</summary>
    public static string? Protect(string secret)
    {
        try
        {
            return Seal(ReadKey() ?? MakeKey(), secret);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The key store cannot keep a key: {error.Message}");
            return null;
        }
    }

    /// <summary>None for what was changed, or sealed with another key than this device's.</summary>
    public static string? Unprotect(string text)
    {
        try
        {
            byte[] box = Convert.FromBase64String(text);
            if (box.Length < NonceBytes + TagBytes || ReadKey() is not { } key)
                return null;

            byte[] plain = new byte[box.Length - NonceBytes - TagBytes];
            using var cipher = new AesGcm(key, TagBytes);
            cipher.Decrypt(box.AsSpan(..NonceBytes), box.AsSpan(NonceBytes..^TagBytes), box.AsSpan(^TagBytes..), plain);
            return Encoding.UTF8.GetString(plain);
        }
        catch (Exception error) when (error is FormatException or CryptographicException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The key store cannot open a secret: {error.Message}");
            return null;
        }
    }

    /// <summary>Loads the system's cipher, for a worker to call ahead of the first use.</summary>
    public static void Rehearse() => Seal(new byte[KeyBytes], "");

    // Nonces and keys come from the system's secure source: the run's chance can be seeded.
    private static string Seal(byte[] key, string secret)
    {
        byte[] plain = Encoding.UTF8.GetBytes(secret);
        byte[] box = new byte[NonceBytes + plain.Length + TagBytes];
        RandomNumberGenerator.Fill(box.AsSpan(..NonceBytes));
        using var cipher = new AesGcm(key, TagBytes);
        cipher.Encrypt(box.AsSpan(..NonceBytes), plain, box.AsSpan(NonceBytes..^TagBytes), box.AsSpan(^TagBytes..));
        return Convert.ToBase64String(box);
    }

    private static byte[]? ReadKey() => new FileInfo(KeyFile) is { Exists: true, Length: KeyBytes } ? File.ReadAllBytes(KeyFile) : null;

    private static byte[] MakeKey()
    {
        string file = KeyFile, draft = file + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        if (File.Exists(file))
        {
            Log.Warning("The key store's key is damaged, and is put aside.");
            File.Move(file, file + ".damaged", overwrite: true);
        }

        // On Windows the user's data folder is theirs alone already.
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;

        byte[] key = RandomNumberGenerator.GetBytes(KeyBytes);
        File.Delete(draft);
        using (var stream = new FileStream(draft, options))
            stream.Write(key);

        File.Move(draft, file);
        return key;
    }
}
