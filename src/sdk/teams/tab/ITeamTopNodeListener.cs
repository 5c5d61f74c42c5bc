namespace Q7RPlatform.Covey.UI;

/// <summary>Receives the clicks on the tabs Join, Search and Create.</summary>
public interface ITeamTopNodeListener
{
    void OnClickTab(int tabIndex);
}
