namespace Lexiglade.Shell;

/// <summary>Tells a screen whether there is art of a name. Images take their sprites by name, so a name is what it answers.</summary>
public sealed class SpriteManager : Tessel.Singleton<SpriteManager>
{
    /// <summary>The art for one of the <see cref="SpriteNames"/>. A name without art is none, and an error: it would show blank.</summary>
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
