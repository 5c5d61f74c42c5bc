using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Events;

/// <summary>Tells that the rush has taken the league's place, or, over the settings, that a name comes with the rush.</summary>
public sealed class WeekendNoticePopup : TZLPopupHandler
{
    /// <summary>The parameter for a player who wants to change a name, and has not joined the rush.</summary>
    public const string NoNameParam = "NoName";

    private SceneObject leagueText = null!, nameText = null!;

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<WeekendNoticePopup>();
        var panel = popup.Dialog(388, 920, "Notice").Owner;
        panel.Well("Well", 148, 148, Kit.Round).Put(360, 544).Owner.Icon("Icon", "crown", 104).At(0, 2);
        popup.leagueText = Say("Text", "The weekend league is over.\nThe same game goes on\nin the {Rush}. See you there!");
        popup.nameText = Say("NoName", "Join the {Rush} to choose\nyour name. Look for its crown\non the home page from level 24.");
        panel.TextButton("Ok", "OK", Tone.Leaf, height: 92).Put(360, 840).OnClick(popup.OnClose);

        SceneObject Say(string name, string text) => panel.Lines(name, text, 28).Put(360, 697).Owner;
    }

    public override void OnWillEnter(object? param)
    {
        nameText.Active = param is NoNameParam;
        leagueText.Active = !nameText.Active;
    }
}
