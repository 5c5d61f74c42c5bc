namespace Q7RPlatform.Covey.UI;

/// <summary>Receives the text that the player types in a team's form.</summary>
public interface ITeamEditListener
{
    void OnChangedTeamName(string text);
    void OnChangedDescription(string text);
}
