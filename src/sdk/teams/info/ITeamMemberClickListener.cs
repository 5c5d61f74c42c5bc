namespace Q7RPlatform.Covey.UI;

/// <summary>The screen that a member's row tells when it is clicked.</summary>
public interface ITeamMemberClickListener
{
    /// <param name="clickPos">The middle of the row, in the world.</param>
    void OnClickTeamMember(TeamMember member, Vector2 clickPos);
}
