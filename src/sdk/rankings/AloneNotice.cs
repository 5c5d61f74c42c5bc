using Lexiglade.Device;
using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Rankings;

/// <summary>Fills a list whose only row is the player's own. Says who else could be listed, and links to the help about friends.</summary>
public static class AloneNotice
{
    private const string HelpPage = "help:friends";

    /// <inheritdoc cref="Kit.ListNotice"/>
    public static Labelled AddTo(SceneObject parent, string fox, string heading, string text, float y = 840)
    {
        var notice = parent.ListNotice("Alone", fox, heading, text, y);
        notice.Owner.Link("How to play with friends", 340).Put(360, y + 130).OnClick(static () =>
        {
            TZLSound.Play("btn");
            Links.Open(HelpPage);
        });
        return notice;
    }
}
