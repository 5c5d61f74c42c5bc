using Lexiglade.Net;
using Q7RModule.CXPool;

namespace Q7RPlatform.Covey.UI;

/// <summary>The content of a chat row, for one kind of message. Never reads tags in texts that other players wrote.</summary>
public abstract class ChatMessageElement : Recycler
{
    public const float Width = 608;

    public ChatMessage Message { get; private set; }
    public float Height { get; private set; }

    protected static TeamDBController Controller => TeamDBController.Instance;

    protected IChatItemClickListener? Listener => Owner.GetComponentInParentRecursive<IChatItemClickListener>();

    public static string GetSenderName(ChatMessage message)
    {
        if (!string.IsNullOrEmpty(message.Sender))
            return message.Sender;

        return Controller.TeamData.Members is { } members && members.TryGetValue(message.SenderId, out var member)
            && !string.IsNullOrWhiteSpace(member.UserName) ? member.UserName : "";
    }

    /// <summary>The time of a message of today, or else how many days ago it was sent. Days follow the player's local calendar.</summary>
    public static string TimeText(DateTime sendTime)
    {
        var sent = Run.Clock.ToLocal(sendTime);
        int days = (Run.Clock.ToLocal(ServerTime.Instance.GetServerTime()).Date - sent.Date).Days;
        return days <= 0 ? $"{sent.Hour:D2}:{sent.Minute:D2}" : $"{days}d ago";
    }

    /// <summary>Shows a message, and returns the height that it needs.</summary>
    public float SetData(ChatMessage message)
    {
        Message = message;
        Owner.Sized(Width, Height = SetDataImpl(message));
        return Height;
    }

    protected abstract float SetDataImpl(ChatMessage message);

    /// <summary>Makes one space of any spaces and line breaks in a row. Otherwise a single message could fill or freeze the chat.</summary>
    protected static string OneParagraph(string? words) =>
        string.Join(' ', (words ?? "").Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries));

    /// <summary>The width of the longest line, as the text is wrapped now.</summary>
    protected static float WidthOf(Text text) =>
        text.RectsOfCharacters(0, text.PlainValue.Length).Select(line => line.Width).DefaultIfEmpty().Max();
}
