using Lexiglade.Device;
using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Events;

/// <summary>Shows a newcomer to the rush what the game is. Closes with whether they want to play.</summary>
public sealed class WeekendIntroducePopup : TZLPopupHandler
{
    public static void Layout(SceneObject root)
    {
        var popup = root.Add<WeekendIntroducePopup>();
        var panel = popup.Dialog(390, 1026, "Rush", fox: "wow").Owner;
        Example(panel, 472, "words");
        panel.RoundButton("Help", "help", 84).Put(154, 942).OnClick(OnHelp);
        panel.TextButton("Play", "Play", Tone.Marigold, 400).Put(408, 942).OnClick(() => popup.Answer(true));
    }

    /// <summary>A riddle with its answer, and below it the aim of the game.</summary>
    internal static void Example(SceneObject sheet, float top, string sought)
    {
        sheet.Well("Well", corner: 30).Span(112, top, 608, top + 246);
        sheet.Picture("Sun", "obj_sun", 124, 124).Put(286, top + 80);
        sheet.Picture("Flower", "obj_flower", 124, 124).Put(434, top + 80);
        sheet.AnswerPlate("Answer", "SUNFLOWER", 1.15f, Palette.Chapters[9]).Put(360, top + 190).ShowFound();
        string aim = ServerAddress.IsHome ? "\nto win a prize!" : " to compete\nwith other players!";
        sheet.Lines("Text", $"Search for {sought} related to\nemojis in {{2 min}}{aim}", 27).Put(360, top + 324);
    }

    protected override void OnClose() => Answer(false);

    private static void OnHelp()
    {
        TZLPopupManager.Show(nameof(WeekendTutorialPopup), TZLPageManager.CurrentPage);
        TZLSound.Play("btn");
    }
}
