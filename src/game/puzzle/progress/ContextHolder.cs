using System.Text;

namespace Lexiglade.Puzzle;

/// <summary>A content node with the player's progress, which is read at first use and written by <see cref="SaveContext"/>.</summary>
public abstract class ContextHolder<T> : IContextHolder where T : class, new()
{
    /// <summary>Appended to a node's key, it names the entry that keeps a stored text which could not be read.</summary>
    public const string UnreadableSuffix = ".unreadable";

    private T? held;

    protected ContextHolder() => ContextPool.Add(this);

    /// <summary>Raised with the saved text.</summary>
    public event Action<string>? OnSaveContext;

    /// <summary>Changes stay in memory until <see cref="SaveContext"/>.</summary>
    public T record
    {
        get
        {
            if (held is null)
                LoadContext();

            return held!;
        }
        set => held = value;
    }

    /// <summary>Whether the stored text could not be read, so that the record began anew.</summary>
    internal bool WasUnreadable { get; private set; }

    public abstract string GetKey();

    /// <summary>Reads the record anew from the store; false when nothing readable was stored.</summary>
    public bool LoadContext()
    {
        string key = GetKey();
        if (string.IsNullOrEmpty(key))
        {
            Log.Warning("ContextHolder key is null for Type : " + typeof(T).FullName);
            held = new T();
            return true;
        }

        string stored = JsonFileSystem.LoadContext(key);
        try
        {
            return LoadContextFromJson(stored);
        }
        catch (JsonDeserializationException error)
        {
            // The next save writes over the text, and it may be all that is left of someone's progress.
            JsonFileSystem.SaveContext(key + UnreadableSuffix, stored);
            Log.Error($"ContextHolder.LoadContext : the record {key} is unreadable, kept as {key}{UnreadableSuffix} : {error.Message}");
            (held, WasUnreadable) = (new T(), true);
            return false;
        }
    }

    /// <summary>Replaces the record. An empty text makes a new record, and returns false.</summary>
    /// <exception cref="JsonDeserializationException">The text is no record. The present record stays.</exception>
    public bool LoadContextFromJson(string? json)
    {
        if (string.IsNullOrEmpty(json))
        {
            held = new T();
            return false;
        }

        held = JsonReader.Deserialize<T>(json) ?? throw new JsonDeserializationException("The text holds no record.", 1, 1);
        return true;
    }

    public string ContextToJson()
    {
        var text = new StringBuilder();
        new JsonWriter(text, new JsonWriterSettings { PrettyPrint = false }).Write(record);
        return text.ToString();
    }

    /// <summary>Puts the record into the preference store, without flushing the store. Does nothing if the record was never used.</summary>
    public void SaveContext(bool ignoreOnSaveContext = false)
    {
        if (held is null)
            return;

        string json = ContextToJson();
        if (GetKey() is { Length: > 0 } key)
            JsonFileSystem.SaveContext(key, json);
        if (!ignoreOnSaveContext)
            OnSaveContext?.Invoke(json);
    }
}
