namespace Lexiglade.Shell;

/// <summary>Tells a screen whether there is art of a name. Images take their sprites by name, so a name is what it answers.</summary>
public sealed class SpriteManager : Tessel.Singleton<SpriteManager>
{
    public string? GetSprite(string? name) => !string.IsNullOrEmpty(name) && Sprites.Exists(name) ? name : null;

    public string? GetSprite(string name, AtlasType type) => LoadSprite.Load(type, name);
}
