namespace Q7RPlatform.Covey;

/// <summary>One message of a team's chat. Other players wrote the name and the text, so never read tags in them.</summary>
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

    /// <summary>The ids of the players who answered a request for hearts. Copies share this list. Null only in the empty message.</summary>
    public List<string>? HeartSenderIdList { get; set; }
}

public enum ChatType { None, Normal, System, HeartRequest, JoinRequest, Kicked, Event, Gift }

/// <summary>The subject of a system message.</summary>
public enum ChatSubType { None, Join, Leave, Kicked, AcceptJoin, Promote, Demote }
