namespace Q7RPlatform.Covey.UI;

/// <summary>The order of a team's members, and the player's own rank among them.</summary>
public static class TeamMemberExtension
{
    /// <summary>The highest level first, and of equal ones who has helped most.</summary>
    public static int Compare(TeamMember a, TeamMember b) => (b.Level, b.HelpCount).CompareTo((a.Level, a.HelpCount));

    /// <summary>None when the team's members do not list the player.</summary>
    internal static MemberRank MyRank(this Team team) =>
        team.Members?.GetValueOrDefault(TeamDBController.Instance.MyData.UId).Rank ?? MemberRank.None;
}
