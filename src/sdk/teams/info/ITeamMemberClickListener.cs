namespace Q7RPlatform.Covey.UI;

/// <summary>Receives the clicks on the rows of a team's members.</summary>
public interface ITeamMemberClickListener
{
    /// <param name="clickPos">The middle of the row, in world coordinates.</param>
    void OnClickTeamMember(TeamMember member, Vector2 clickPos);
}
