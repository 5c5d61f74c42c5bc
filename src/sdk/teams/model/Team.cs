namespace Q7RPlatform.Covey;

/// <summary>A team as the server sends it. Copies share the lists and maps, which are null only in the empty team.</summary>
public record struct Team
{
    public string UId { readonly get => field ?? ""; set; }
    public string Name { readonly get => field ?? ""; set; }
    public int BadgeIndex { get; set; }
    public string Description { readonly get => field ?? ""; set; }
    public int MinLevel { get; set; }

    /// <summary>Whether the team is private. A player who asks to join must then be accepted.</summary>
    public bool IsClosed { get; set; }

    public int MaxMemberCount { get; set; }
    public int CurrentMemberCount { get; set; }

    /// <summary>The members by their user ids. Empty if the team is from a list of teams.</summary>
    public Dictionary<string, TeamMember>? Members { get; set; }

    public List<string>? BlackList { get; set; }
    public Dictionary<string, string>? MetaData { get; set; }
    public string Country { readonly get => field ?? ""; set; }

    public override readonly string ToString() =>
        $"Team UId:{UId}, Name:{Name}, BadgeIndex:{BadgeIndex}, Description:{Description}, MinLevel:{MinLevel}, IsClosed:{IsClosed}, "
        + $"MaxMemberCount:{MaxMemberCount}, CurrentMemberCount:{CurrentMemberCount}";
}

/// <summary>The id of a team that was just founded.</summary>
public record struct TeamId(string? value);

public record struct TeamList(List<Team> Teams);
