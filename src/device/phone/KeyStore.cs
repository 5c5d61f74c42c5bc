using System.Security.Cryptography;
using System.Text;

namespace Lexiglade.Device;

/// <summary>Stands in for the phone's secure key storage. Encrypts secrets with a key in a file that only the user can read.</summary>
public static class KeyStore
{
    public const string FileName = "key";

    private const int KeyBytes = 32;
    private const int NonceBytes = 12;
    private const int TagBytes = 16;

    /// <summary>The key and its copy. Without the key the player loses the account, with its team and gifts.</summary>
    private static string[] Files
    {
        get
        {
            string file = Path.Combine(Run.DataFolder, "device", FileName);
            return [file, file + ".copy"];
        }
    }

    /// <summary>The keys that can be read.</summary>
    /// <exception cref="IOException">Thrown after the last key, if a file cannot be read. It may hold the key that is needed.</exception>
    private static IEnumerable<byte[]> Keys
    {
        get
        {
            Exception? trouble = null;
            foreach (string file in Files)
            {
                byte[]? key = null;
                try
                {
                    key = ReadKey(file);
                }
                catch (Exception error) when (error is IOException or UnauthorizedAccessException)
                {
                    trouble = error;
                }

                if (key != null)
                    yield return key;
            }

            if (trouble != null)
                throw new IOException($"A key cannot be read: {trouble.Message}", trouble);
        }
    }

    /// <summary>Encrypts a secret. Returns null, and logs a line, if there is no key and none can be stored.</summary>
    public static string? Protect(string secret)
    {
        try
        {
            return Seal(Keys.FirstOrDefault() ?? MakeKey(), secret);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The key store cannot keep a key: {error.Message}");
            return null;
        }
    }

    /// <summary>Decrypts a secret. Returns null if it was changed, or encrypted with another key.</summary>
    /// <exception cref="IOException">The key cannot be read at the moment.</exception>
    public static string? Unprotect(string text)
    {
        try
        {
            byte[] box = Convert.FromBase64String(text);
            foreach (byte[] key in Keys)
            {
                if (Open(key, box) is not { } secret)
                    continue;

                Keep(key);
                return secret;
            }

            Log.Warning("The key store cannot open a secret: it was sealed with another key, or changed.");
            return null;
        }
        catch (FormatException error)
        {
            Log.Warning($"The key store cannot open a secret: {error.Message}");
            return null;
        }
    }

    /// <summary>Loads the system's encryption library. Called on a worker before the first real use.</summary>
    public static void Rehearse() => Seal(new byte[KeyBytes], "");

    // Use the system's secure random numbers, because those of the run can be predicted from their seed.
    private static string Seal(byte[] key, string secret)
    {
        byte[] plain = Encoding.UTF8.GetBytes(secret);
        byte[] box = new byte[NonceBytes + plain.Length + TagBytes];
        RandomNumberGenerator.Fill(box.AsSpan(..NonceBytes));
        using var cipher = new AesGcm(key, TagBytes);
        cipher.Encrypt(box.AsSpan(..NonceBytes), plain, box.AsSpan(NonceBytes..^TagBytes), box.AsSpan(^TagBytes..));
        return Convert.ToBase64String(box);
    }

    /// <summary>Returns null if the data was changed, or encrypted with another key.</summary>
    private static string? Open(byte[] key, byte[] box)
    {
        if (box.Length < NonceBytes + TagBytes)
            return null;

        try
        {
            byte[] plain = new byte[box.Length - NonceBytes - TagBytes];
            using var cipher = new AesGcm(key, TagBytes);
            cipher.Decrypt(box.AsSpan(..NonceBytes), box.AsSpan(NonceBytes..^TagBytes), box.AsSpan(^TagBytes..), plain);
            return Encoding.UTF8.GetString(plain);
        }
        catch (CryptographicException)
        {
            return null;
        }
    }

    private static byte[]? ReadKey(string file)
    {
        if (new FileInfo(file) is not { Exists: true, Length: KeyBytes })
            return null;

        byte[] key = new byte[KeyBytes];
        using var stream = HeldFiles.OpenRead(file);
        stream.ReadExactly(key);
        return key;
    }

    private static byte[] MakeKey()
    {
        byte[] key = RandomNumberGenerator.GetBytes(KeyBytes);
        Write(Files[0], key);
        Keep(key);
        return key;
    }

    /// <summary>Writes the key into each file that is missing or damaged.</summary>
    private static void Keep(byte[] key)
    {
        try
        {
            foreach (string file in Files.Where(file => !key.AsSpan().SequenceEqual(ReadKey(file))))
                Write(file, key);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The key store cannot keep its key twice: {error.Message}");
        }
    }

    private static void Write(string file, byte[] key)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        if (File.Exists(file))
        {
            Log.Warning($"{file} is damaged, and is put aside.");
            File.Move(file, file + ".damaged", overwrite: true);
        }

        // On Windows, only the user can read their data folder anyway.
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;

        string draft = file + ".new";
        File.Delete(draft);
        using (var stream = new FileStream(draft, options))
            stream.Write(key);

        File.Move(draft, file);
    }
}
