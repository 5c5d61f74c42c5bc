/*
 * Lays out and fills the bubble for a written message, in two variants that share one component.
 * The layout methods build the parts once, and SetDataImpl then runs for every message shown: it
 * wraps the text, fills in the other parts and fits the bubble around them. The player's own
 * variant leaves userName and face null, and the later code uses that to tell the variants apart.
 */
using Lexiglade.Look;

namespace Q7RPlatform.Covey.UI;

/// <summary>A player's message in a bubble: green and on the right for the player's own, with a face and a name for others.</summary>
public sealed class TeamChatNormal : ChatMessageElement
{
    private const float TextRoom = 440, NameRoom = 340, Padding = 24, FaceRoom = 68, LeastWidth = 120;

    /// <summary>The space above and below the text together, including the line with name and time.</summary>
    private const float Frame = 52;

    private const float Lip = 4;

    private static readonly Tone Mine = Paper("#EAF7D4", "#D5EDB3", "#9CC46B"), Other = Paper("#FFFFFF", "#FFFCF2", "#E0CB9C");

    private Sheet bg = null!;
    private Text msg = null!, sendTime = null!;
    private Text? userName;
    private Image? face;

    public static void LayoutMine(SceneObject root) => Layout(root, isMine: true);
    public static void LayoutOther(SceneObject root) => Layout(root, isMine: false);

    public Vector2 SetMessageTextAndCalculateSize(string? message)
    {
        // The element is reused, so the text may still have the narrower width of an earlier
        // message. It gets the full width back before the last word is checked.
        msg.Value = OneParagraph(message);
        msg.Sized(TextRoom, msg.PreferredHeight);
        AvoidSingleLastWord();
        // X is the fixed row width, not that of the bubble. With a text height of 58.2, Y is 52 +
        // 58.2 + 4 = 114.2, rounded up to 115, and the bubble itself becomes 111 high.
        return new Vector2(Width, MathF.Ceiling(Frame + msg.PreferredHeight + Lip));
    }

    protected override float SetDataImpl(ChatMessage message)
    {
        float height = SetMessageTextAndCalculateSize(message.Message).Y;
        sendTime.Value = TimeText(message.SendTime);
        userName?.Value = GetSenderName(message);
        face?.Sprite = Kit.FaceOf(message.SenderId);

        // The bubble must hold both the text and the line with name and time. A name of 400 is cut
        // to 340, so head is 364; with a time of 60 and a text of 300, the width is 424 + 48 =
        // 472.
        float head = userName == null ? 0 : Math.Min(NameRoom, userName.PreferredWidth) + Padding;
        bg.Sized(MathF.Ceiling(Math.Max(LeastWidth, Math.Max(WidthOf(msg), head + sendTime.PreferredWidth) + 2 * Padding)), height - Lip);
        return height;
    }

    /// <summary>Makes the text narrower until its last line has more than one word, unless that needs another line.</summary>
    private void AvoidSingleLastWord()
    {
        int lines = msg.LineCount, lastSpace = msg.PlainValue.TrimEnd().LastIndexOf(' ');
        // A higher Top means a higher line, so this is true while the last space separates two
        // lines. The test lastSpace > 0 keeps the index before it valid, and TrimEnd ensures that
        // a character follows it.
        while (lines > 1 && lastSpace > 0 && msg.RectOfCharacter(lastSpace - 1).Top > msg.RectOfCharacter(lastSpace + 1).Top)
        {
            // One unit less than the longest line forces a new wrap, and the width shrinks at each
            // pass, so the loop ends.
            msg.Sized(Math.Min(msg.Owner.Size.X, WidthOf(msg)) - 1, msg.Owner.Size.Y);
            if (msg.LineCount == lines)
                continue;

            // The narrower text needed another line, so the full width is restored and the single
            // word stays.
            msg.Sized(TextRoom, msg.Owner.Size.Y);
            return;
        }
    }

    private static Tone Paper(string top, string face, string lip) => new(Color.Hex(top), Color.Hex(face), Color.Hex(lip), Color.White);

    private static void Layout(SceneObject root, bool isMine)
    {
        var chat = root.Add<TeamChatNormal>();
        // Another player's bubble starts at 68, which leaves room for the face.
        chat.bg = root.Sheet("Bubble", corner: 26, tone: isMine ? Mine : Other, lip: Lip, shadow: .14f)
            .Anchored(isMine ? Anchors.TopRight : Anchors.TopLeft).At(isMine ? 0 : FaceRoom, 0);
        var bubble = chat.bg.Owner;
        chat.msg = bubble.Note("Text", "", 24, Palette.Ink, TextAlign.Left).Wrapped(TextRoom).Anchored(Anchors.TopLeft);
        chat.msg.At(Padding, isMine ? -16 : -41).Tags = false;
        chat.sendTime = bubble.Note("Time", "", 18, isMine ? Color.Hex("#4F7030") : Palette.Soft, TextAlign.Right)
            .Anchored(isMine ? Anchors.BottomRight : Anchors.TopRight, Anchors.Right).At(-20, isMine ? 20 : -26);
        if (isMine)
            return;

        chat.face = root.Face("Face", "", 62).Anchored(Anchors.TopLeft, Anchors.Center).At(31, -34);
        chat.userName = bubble.Text("Name", "", 20, Color.Hex("#A85A00"), TextAlign.Left).Cut(NameRoom)
            .Anchored(Anchors.TopLeft, Anchors.Left).At(Padding, -26);
    }
}
