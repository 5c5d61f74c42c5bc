namespace Q7RPlatform.Covey.UI;

/// <summary>The screen that holds a team's form, which is told what is typed there.</summary>
public interface ITeamEditListener
{
    void OnChangedTeamName(string text);
    void OnChangedDescription(string text);
}
