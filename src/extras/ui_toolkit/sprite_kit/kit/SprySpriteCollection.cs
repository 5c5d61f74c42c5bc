namespace Lexiglade.SpriteKit;

/// <summary>The sprites that a <see cref="SprySprite"/> can switch between. A sprite's id is its place in the list.</summary>
public sealed class SprySpriteCollection(params SprySpriteDefinition[] definitions)
{
    public SprySpriteDefinition this[int id] => definitions[id];

    /// <param name="texelSize">1 for sprites in a canvas, 0.01 for the world.</param>
    public static SprySpriteCollection Of(float texelSize, params string[] art) =>
        new([.. art.Select(Sprites.Find).OfType<Sprite>().Select(sprite => SprySpriteDefinition.Of(sprite, texelSize))]);

    /// <summary>-1 when there is none of that name.</summary>
    public int GetSpriteIdByName(string name) => Array.FindIndex(definitions, definition => definition.Name == name);
}
