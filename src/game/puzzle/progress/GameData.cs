namespace Lexiglade.Puzzle;

/// <summary>A snapshot of a level that was left unfinished. The normal, daily and event modes each have a key for the last one.</summary>
/// <remarks>Nothing here flushes the store: the caller saves a snapshot in one go with what was paid or earned.</remarks>
public sealed class GameData
{
    private const string None = "NONE";

    public int currPackIndex = -1;
    public int currLevelIndex = -1;
    public int answerCount;
    public string board = "";

    /// <summary>The answers found, in the order of the answer list.</summary>
    public List<string> clearAnswerList = [];

    /// <summary>The words that the dictionary offers, newest first.</summary>
    public List<string> dictionaryList = [];

    public List<int> answerHintCountList = [];
    public List<int> boardHintCountList = [];

    /// <summary>The cells emptied by the wand.</summary>
    public List<int> magicHintIndexList = [];

    /// <summary>The cells emptied after found words.</summary>
    public List<int> emptyWordIndexList = [];

    internal static string? Key => KeyOf(RoreZururo.gameMode);

    internal static string? KeyOf(GAME_MODE mode) => mode switch
    {
        GAME_MODE.NORMAL => "GameData_Normal",
        GAME_MODE.DAILY => "GameData_Daily",
        GAME_MODE.EVENT => "GameData_Event",
        _ => null,
    };

    /// <summary>Forgets the snapshot of the current mode.</summary>
    public static void Init()
    {
        if (Key is { } key)
            Preferences.Set(key, None);
    }

    public static void Save(GameData data)
    {
        if (Key is { } key)
            Preferences.Set(key, JsonWriter.Serialize(data));
    }

    /// <summary>The snapshot of the current mode, or null. The caller must check whether it fits the level.</summary>
    public static GameData? Load() => Key is { } key ? Load(key) : null;

    internal static GameData? Load(string key)
    {
        string text = Preferences.Get(key, None);
        if (text == None)
            return null;

        try
        {
            return JsonReader.Deserialize<GameData>(text) ?? throw new JsonDeserializationException("The text holds no snapshot.", 1, 1);
        }
        catch (JsonDeserializationException error)
        {
            Log.Error($"GameData.Load : {key} is unreadable, the level starts fresh : {error.Message}");
            Preferences.Set(key, None);
            return null;
        }
    }
}
