using Lexiglade.Look;

namespace Lexiglade.Shell;

/// <summary>One offer, mission or event at the side of the home page: a button with a picture and one tag.</summary>
internal sealed class SideCard() : PaperButton(corner: 28)
{
    public Image Picture { get; private set; } = null!;
    public Badge Tag { get; private set; } = null!;

    /// <summary>Makes a card, which stays hidden until the page shows it.</summary>
    public static SideCard Build(SceneObject column, string name, string icon, Tone tone, string tag = "")
    {
        var card = column.Child(name).Sized(108, 108).Hidden().Add<SideCard>();
        card.Picture = card.Face.Icon("Icon", icon, 80).At(0, 6);
        card.Tag = card.Face.Badge("Tag", tag, tone, size: 19).At(0, -56);
        return card;
    }
}
