using System.Text;
using Lexiglade.Net;
using SkiaSharp;

namespace Q7RModule.AssetBundleManager;

/// <summary>An opened bundle: a zip file of resources. It is only read in memory, so no entry's name becomes a path.</summary>
public sealed class AssetBundle
{
    private readonly Lock gate = new();
    private readonly List<IDisposable> loaded = [];
    private ContentBundle? content;

    private AssetBundle(ContentBundle content) => this.content = content;

    /// <summary>Returns null if the file is missing or is not a zip file. Any thread may call this.</summary>
    public static AssetBundle? LoadFromFile(string path)
    {
        string shipped = $"{Run.Current.Setup.ResourceFolder}/";
        byte[]? bytes = path.StartsWith(shipped, StringComparison.Ordinal) ? Resources.Bytes(path[shipped.Length..])
            : File.Exists(path) ? File.ReadAllBytes(path) : null;
        try
        {
            return bytes == null ? null : new AssetBundle(new ContentBundle(bytes));
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }

    /// <summary>An entry as bytes, as a text, as a picture, or as the record that its JSON describes. Any thread may call.</summary>
    public T? LoadAsset<T>(string path) where T : class
    {
        lock (gate)
        {
            ObjectDisposedException.ThrowIf(content == null, this);
            using var entry = content.Open(path);
            if (entry == null)
                return null;

            using var bytes = new MemoryStream();
            entry.CopyTo(bytes);
            var asset = Read<T>(bytes.ToArray());
            if (asset is IDisposable picture)
                loaded.Add(picture);

            return asset;
        }
    }

    /// <param name="unloadAllLoadedObjects">Also frees the pictures that came from it.</param>
    public void Unload(bool unloadAllLoadedObjects)
    {
        lock (gate)
        {
            content = null;
            if (unloadAllLoadedObjects)
                loaded.ForEach(picture => picture.Dispose());

            loaded.Clear();
        }
    }

    private static T? Read<T>(byte[] bytes) where T : class
    {
        if (typeof(T) == typeof(byte[]))
            return bytes as T;

        if (typeof(T) == typeof(SKImage))
            return SKImage.FromEncodedData(bytes) as T;

        string text = Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF');
        return typeof(T) == typeof(string) ? text as T : SerializeHelper.Deserialize<T>(text);
    }
}
