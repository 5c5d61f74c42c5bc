using Lexiglade.Events;
using Lexiglade.Look;

namespace Lexiglade.Puzzle;

/// <summary>The picture above the board of an event level, with the count of its found words and the button that enlarges it.</summary>
public sealed class EventPicture : Component
{
    public const float Width = 520, Height = 320;

    private const float MiddleY = 284;

    private FramedPicture eventImage = null!;
    private Sheet eventCountObj = null!;
    private Text foundText = null!, totalText = null!;
    private SceneObject eventButton = null!;

    /// <param name="behind">The child of <paramref name="parent"/> that holds the words. The picture is drawn behind it.</param>
    public static EventPicture Build(SceneObject parent, SceneObject behind)
    {
        var layer = parent.Layer("EventPicture");
        layer.SiblingIndex = behind.SiblingIndex;

        var made = layer.Add<EventPicture>();
        made.eventImage = FramedPicture.Make(layer, Width, Height, rim: 10).Put(360, MiddleY);
        made.eventImage.Owner.Add<ZoomButton>();
        made.eventCountObj = layer.Sheet("Count", 84, 84, Kit.Round, lip: 6).Put(64, 172);
        made.foundText = made.eventCountObj.Owner.Text("Found", "", 38, align: TextAlign.Right).At(-2, 2);
        made.totalText = made.eventCountObj.Owner.Text("Total", "", 23, align: TextAlign.Left).At(-1, -3);
        made.eventButton = layer.RoundButton("Zoom", "search", 68).Put(646, 400).Owner;
        made.eventButton.Add<ZoomButton>();
        return made;
    }

    public void Show(string? sprite, Tone tone, int words)
    {
        (eventImage.Sprite, eventCountObj.Tone) = (sprite, tone);
        (foundText.On(tone).Value, totalText.On(tone).Value) = ("0", $"/{words}");
        Owner.Active = eventButton.Active = true;
    }

    public void ShowCount(int found)
    {
        foundText.Value = $"{found}";
        foundText.Owner.Swell(1.6f, settlesIn: .1);
    }

    public void HideButton() => eventButton.Active = false;
}
