using Lexiglade.Look;

namespace Q7RPlatform.Covey.UI;

/// <summary>A message about the team, such as a new member, on a pale background in the middle of the chat.</summary>
public sealed class TeamChatSystem(Figure slip, Text title, Text msg) : ChatMessageElement
{
    private const float TextRoom = 470, Padding = 22, Gap = 16, Frame = 12;

    public static void Layout(SceneObject root)
    {
        var slip = root.Well("Slip", corner: 20);
        var title = slip.Owner.Note("Text", "", 20, align: TextAlign.Left).Wrapped(TextRoom).Anchored(Anchors.Left).At(Padding, 0);
        var time = slip.Owner.Note("Time", "", 18, Palette.Soft, TextAlign.Right).Anchored(Anchors.Right).At(-Padding, 0);
        title.Tags = false;
        root.Add(new TeamChatSystem(slip, title, time));
    }

    /// <summary>Sets the text, and returns the size of the row. A text with two long names needs a second line.</summary>
    public Vector2 SetMessageTextAndCalculateSize(string? message)
    {
        title.Value = OneParagraph(message);
        return new Vector2(Width, MathF.Ceiling(Math.Max(28, title.PreferredHeight) + Frame));
    }

    protected override float SetDataImpl(ChatMessage message)
    {
        float height = SetMessageTextAndCalculateSize(message.Message).Y;
        msg.Value = TimeText(message.SendTime);
        slip.Sized(MathF.Ceiling(WidthOf(title) + Gap + msg.PreferredWidth + 2 * Padding), height);
        return height;
    }
}
