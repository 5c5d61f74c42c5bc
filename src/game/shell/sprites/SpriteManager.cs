namespace Lexiglade.Shell;

/// <summary>Finds the art for a sprite. Returns a name, because images take their sprites by name.</summary>
public sealed class SpriteManager : Tessel.Singleton<SpriteManager>
{
    /// <summary>Returns the art for one of the <see cref="SpriteNames"/>. For a name without art, logs an error and returns null.</summary>
    public string? GetSprite(string? name)
    {
        if (string.IsNullOrEmpty(name))
            return null;

        string? art = SpriteNames.ArtOf(name);
        if (art == null)
            Log.Error($"There is no art for the sprite '{name}'.");

        return art;
    }

    public string? GetSprite(string name, AtlasType type) => LoadSprite.Load(type, name);
}
