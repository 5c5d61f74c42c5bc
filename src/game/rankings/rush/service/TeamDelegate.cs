/*
 * Links the rush to the player's team data. Init subscribes OnChangeMyTeamData to the database's
 * event; the handler compares the reported id with the one remembered in the run's State, and
 * raises OnChangeTeam if they differ. Reading MyTeamId writes the same remembered id, so a later
 * report of that id raises nothing.
 */
using Q7RModule.ResourceCacheSystem;
using Q7RPlatform.Core;
using Q7RPlatform.Covey;
using Q7RPlatform.Covey.UI;

namespace Q7RPlatform.GildmoreRush.Template;

/// <summary>What the rush needs from the teams.</summary>
public static class TeamDelegate
{
    /// <summary>
    /// The remembered id starts with this value, so the first report of another id counts as a
    /// change.
    /// </summary>
    internal const string NoTeamIdYet = "BEFORE_TEAMID_CANNOT_EXIST";

    private sealed class State
    {
        public readonly Multicast<Action<string>> TeamChanged = new();
        public string beforeTeamId = NoTeamIdYet;
    }

    /// <summary>Raised with the team's id when that has changed, and when it is first known.</summary>
    public static event Action<string> OnChangeTeam
    {
        add => Own.TeamChanged.Add(value);
        remove => Own.TeamChanged.Remove(value);
    }

    /// <summary>
    /// The assignment yields the id as the database gave it, so the substitute text is returned but
    /// never remembered.
    /// </summary>
    public static string MyTeamId => OrNoTeamId(Own.beforeTeamId = TeamDBController.Instance.MyData.TeamId);

    private static State Own => Run.State<State>();

    public static void Init() => TeamDBController.OnMyDataValueChanged.AddListener(OnChangeMyTeamData);

    public static void OnChangeMyTeamData(User user, Team team)
    {
        if (team.UId == Own.beforeTeamId)
            return;

        // Stored before the handlers run, so that a nested report of the same id ends at the check
        // above.
        Own.beforeTeamId = team.UId;
        Own.TeamChanged.Handlers?.Invoke(team.UId);
    }

    public static Sprite? GetTeamBadgeSprite(int badgeIndex) =>
        SpriteCacheHelper.Get(TeamDBController.Instance.GetTeamBadgeSpriteKey(badgeIndex));

    public static void ShowTeamInfoPopup(string teamId) => TeamInfoPopup.OpenPopup(teamId, "ByGildmoreRush", result =>
    {
        if (result is JOIN_TYPE.JOIN)
            Debugger.Log("try goto team tab");
    });

    internal static string OrNoTeamId(string teamId) => teamId == "" ? "team_id_cannot_exist" : teamId;
}
