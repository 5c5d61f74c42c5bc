namespace Q7RPlatform.Covey.UI;

/// <summary>The order of a team's members, and the player's own rank among them.</summary>
public static class TeamMemberExtension
{
    /// <summary>Sorts the highest level first. If two are equal, the member who has helped more comes first.</summary>
    public static int Compare(TeamMember a, TeamMember b) => (b.Level, b.HelpCount).CompareTo((a.Level, a.HelpCount));

    /// <summary>Returns None if the player is not one of the team's members.</summary>
    internal static MemberRank MyRank(this Team team) =>
        team.Members?.GetValueOrDefault(TeamDBController.Instance.MyData.UId).Rank ?? MemberRank.None;
}
