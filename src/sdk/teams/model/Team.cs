namespace Q7RPlatform.Covey;

/// <summary>A team as the server reports it. Copies share its lists and maps, which only the empty team lacks.</summary>
public record struct Team
{
    public string UId { readonly get => field ?? ""; set; }
    public string Name { readonly get => field ?? ""; set; }
    public int BadgeIndex { get; set; }
    public string Description { readonly get => field ?? ""; set; }
    public int MinLevel { get; set; }

    /// <summary>A private team: who joins must be accepted first.</summary>
    public bool IsClosed { get; set; }

    public int MaxMemberCount { get; set; }
    public int CurrentMemberCount { get; set; }

    /// <summary>By user id. Empty for a team that came in a list.</summary>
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
