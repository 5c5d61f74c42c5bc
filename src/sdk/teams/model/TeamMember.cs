using Q7RPlatform.CommonDB;

namespace Q7RPlatform.Covey;

/// <summary>A member of a team, or a player who has asked to join one. Copies share the lists and maps.</summary>
public record struct TeamMember
{
    /// <summary>The number of hearts that this member has sent.</summary>
    public int HelpCount { get; set; }

    public string UserId { readonly get => field ?? ""; set; }
    public string UserName { readonly get => field ?? ""; set; }
    public int Level { get; set; }
    public int Crown { get; set; }
    public string TeamId { readonly get => field ?? ""; set; }
    public MemberRank Rank { get; set; }

    /// <summary>The private teams that have not answered the player's request yet.</summary>
    public List<string>? PendingTeamList { get; set; }

    public Dictionary<string, string>? MetaData { get; set; }
    public CommonDBData? Common { get; set; }
}

/// <summary>A higher rank has more rights. An Awaiting player has asked a private team, and has no team yet.</summary>
public enum MemberRank { None, Awaiting, Member, CoLeader, Leader }
