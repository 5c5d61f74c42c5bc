namespace Q7RPlatform.Covey.UI;

/// <summary>Who is told of a click on Join, Search or Create.</summary>
public interface ITeamTopNodeListener
{
    void OnClickTab(int tabIndex);
}
