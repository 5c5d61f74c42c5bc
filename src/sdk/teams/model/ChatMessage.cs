namespace Q7RPlatform.Covey;

/// <summary>One message of a team's chat. Its name and text were written by others, and are never markup.</summary>
public record struct ChatMessage
{
    /// <summary>When the server stored it, in UTC.</summary>
    public DateTime SendTime { get; set; }

    public string UId { readonly get => field ?? ""; set; }
    public string SenderId { readonly get => field ?? ""; set; }
    public string TeamId { readonly get => field ?? ""; set; }
    public string Sender { readonly get => field ?? ""; set; }
    public string Message { readonly get => field ?? ""; set; }
    public ChatType Type { get; set; }
    public ChatSubType SubType { get; set; }

    /// <summary>Who has answered a request for hearts. Copies share the list, which only the empty message lacks.</summary>
    public List<string>? HeartSenderIdList { get; set; }
}

public enum ChatType { None, Normal, System, HeartRequest, JoinRequest, Kicked, Event, Gift }

/// <summary>What a system message tells of.</summary>
public enum ChatSubType { None, Join, Leave, Kicked, AcceptJoin, Promote, Demote }
