namespace Lexiglade.Shell;

/// <summary>Finds backgrounds and the sprites of a family. Returns the name to give to an image, or null.</summary>
public static class LoadSprite
{
    /// <summary>All art lies in one folder, and a picture's name begins with its type: "bg_play_1" is of the type "Bg".</summary>
    public static string? CpSpriteLoad(string type, string name) =>
        name.StartsWith($"{type}_", StringComparison.OrdinalIgnoreCase) && Sprites.Exists(name) ? name : null;

    public static string? Load(AtlasType type, string name) => AtlasManager.GetAtlas(type)?.GetSprite(name);
}
