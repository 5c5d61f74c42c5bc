namespace Q7RPlatform.Covey.UI;

/// <summary>Receives the clicks on the rows of a list of teams.</summary>
public interface ITeamButtonListener
{
    void OnClickTeamButton(string teamId);
}
