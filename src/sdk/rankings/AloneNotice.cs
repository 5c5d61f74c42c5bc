using Lexiglade.Device;
using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Rankings;

/// <summary>Fills a list whose only row is the player's own. Says who else could be listed, and links to the help about friends.</summary>
public static class AloneNotice
{
    public const string LinkText = "How to play with friends";

    private const string HelpPage = "help:friends";

    /// <inheritdoc cref="Kit.ListNotice"/>
    public static Labelled AddTo(SceneObject parent, string fox, string heading, string text, float y = 840)
    {
        var notice = parent.ListNotice("Alone", fox, heading, text, y);
        AddLink(notice.Owner, y + 130);
        return notice;
    }

    /// <summary>Adds the button that opens the help page about playing with friends.</summary>
    public static void AddLink(SceneObject parent, float y) => parent.Link(LinkText, 340).Put(360, y).OnClick(OpenHelp);

    public static void OpenHelp()
    {
        TZLSound.Play("btn");
        Links.Open(HelpPage);
    }
}
