using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Events;

/// <summary>One page of the weekend game's explanation, opened with its number from 0. Closes with false.</summary>
public sealed class WeekendHelpPopup : TZLPopupHandler
{
    private HowToPages contents = null!;

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<WeekendHelpPopup>();
        var panel = popup.Dialog(240, 1010, "How to play").Owner;
        popup.contents = new HowToPages(panel);
        panel.TextButton("Continue", "Continue", Tone.Leaf).Put(360, 920).OnClick(popup.OnClose).PressedByEnter();
    }

    public override void OnWillEnter(object? param) => contents.Show(Math.Clamp(param as int? ?? 0, 0, contents.Count - 1));

    protected override void OnClose() => Answer(false);
}
