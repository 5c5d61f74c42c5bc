namespace Lexiglade.Puzzle;

// The name of a level in analytics.
public partial class RoreZururo
{
    /// <summary>
    /// Returns the name of a level of the current mode, such as "001_NORMAL/001_First Light/5@author", or "" if there is no such level.
    /// </summary>
    public static string GetStageName(int packIndex, int levelIndex)
    {
        return gameMode switch
        {
            GAME_MODE.NONE or GAME_MODE.NORMAL => Name("001_NORMAL", Root.Data.packs),
            GAME_MODE.DAILY => Name("002_DAILY", Root.Data.daily),
            GAME_MODE.EVENT => Name("003_EVENT", Root.Data.events),
            GAME_MODE.WEEKEND => "004_WEEKEND/001_WEEKEND/1@varnholt",
            _ => "",
        };

        string Name(string folder, Data.Pack[] packs) =>
            packs.ElementAtOrDefault(packIndex) is { } pack && pack.levels.ElementAtOrDefault(levelIndex) is { } level
                ? $"{folder}/{packIndex + 1:000}_{pack.name}/{levelIndex + 1}@{level.author}"
                : "";
    }
}
