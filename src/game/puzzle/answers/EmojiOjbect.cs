/*
 * Keeps a pooled square image for a clue: Init blanks it, then Set loads its sprite from the emoji
 * atlas.
 */
using Lexiglade.Shell;

namespace Lexiglade.Puzzle;

/// <summary>One picture of a clue in the weekend game.</summary>
public sealed class EmojiOjbect(Image image) : Pooled
{
    public const string PoolName = "EmojiObject";

    private const float Size = 104;

    public Image emojiSprite => image;

    public static void Layout(SceneObject emoji) => emoji.Add(new EmojiOjbect(emoji.Sized(Size, Size).Add<Image>()));

    public override void Init() => image.Sprite = null;

    /// <summary>
    /// Lower-casing makes "Cat" and "cat" load the same sprite.
    /// </summary>
    public void Set(string name) => image.Sprite = LoadSprite.Load(AtlasType.EMOJI, name.ToLowerInvariant());
}
