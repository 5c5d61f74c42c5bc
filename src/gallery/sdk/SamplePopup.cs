using Lexiglade.Look;
using Lexiglade.Shell;

namespace Lexiglade.Gallery;

/// <summary>A popup of the SDK's stack that opens the next of its kind, over itself or after itself.</summary>
internal sealed class SamplePopup : BasePopupHandler
{
    /// <summary>A popup can be open only once, so a stack needs several names.</summary>
    public static IReadOnlyList<string> Names => ["SamplePopup", "SecondPopup", "ThirdPopup"];

    public static Template[] Templates => [.. Names.Select((name, place) => new Template(name, root => Layout(root, place)))];

    public override bool HandleClickOutside => true;

    public override void OnEscape() => HandleEscapeKey();

    private static void Layout(SceneObject root, int place)
    {
        var (top, next) = (380 + 70 * place, Names[(place + 1) % Names.Count]);
        var panel = root.Add<SamplePopup>().Dialog(top, top + 440, $"Popup {place + 1}", place == 1 ? Tone.Sky : Tone.Leaf).Owner;
        var note = panel.Note("Note", "The cross, Escape\nor a tap outside closes it.", 24).Wrapped(480).Put(360, top + 124);
        var stack = panel.TextButton("Stack", "Stack", Tone.Sky, 240, 92).Put(232, top + 232).OnClick(() => PopupUtility.Show(next));
        var queue = panel.TextButton("Queue", "Queue", Tone.Sky, 240, 92).Put(488, top + 232).OnClick(() =>
        {
            PopupUtility.Queue(next);
            note.Value = "The next one waits for this to close.";
        });
        stack.Interactable = queue.Interactable = place < Names.Count - 1;
        panel.TextButton("Yes", "Yes", Tone.Leaf).Put(360, top + 354).OnClick(() => PopupUtility.Close("yes"));
    }
}
