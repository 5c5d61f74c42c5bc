namespace Q7RPlatform.Covey;

/// <summary>The player's data in their team.</summary>
public record struct User
{
    public string Name { readonly get => field ?? ""; set; }
    public string UId { readonly get => field ?? ""; set; }

    /// <summary>Empty without a team, and also while a private team has not answered.</summary>
    public string TeamId { readonly get => field ?? ""; set; }

    public MemberRank Rank { get; set; }
    public int Level { get; set; }
    public int Crown { get; set; }
    public int HelpCount { get; set; }
    public string Locale { readonly get => field ?? ""; set; }

    public override readonly string ToString() => $"User[Name:{Name}, rank:{Rank}, teamId:{TeamId}, score1:{Level}, score2:{Crown}";
}
