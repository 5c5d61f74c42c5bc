namespace Q7RPlatform.Covey.UI;

/// <summary>The list that a team's row tells when it is chosen.</summary>
public interface ITeamButtonListener
{
    void OnClickTeamButton(string teamId);
}
