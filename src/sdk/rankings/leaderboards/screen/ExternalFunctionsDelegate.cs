using Lexiglade.Rankings;
using Q7RModule.CXSound;
using Q7RModule.ResourceCacheSystem;
using Q7RPlatform.Core;
using Q7RPlatform.Covey;
using Q7RPlatform.Covey.UI;

namespace Q7RPlatform.Tallyboard.Template;

/// <summary>Reads the player's name, team and country from the teams. Makes the lists load again when these change.</summary>
[SendInterface(typeof(IExternalFunctionsDelegate))]
public sealed class ExternalFunctionsDelegate : IExternalFunctionsDelegate
{
    private sealed class State
    {
        public string BeforeMyName = "BEFORE_NAME_CANNOT_EXIST", BeforeTeamId = "BEFORE_TEAMID_CANNOT_EXIST";
        public int BeforeLevel;
    }

    public bool IsReadyTeamAPI => false;

    // Do not update State in these getters. Otherwise OnChangeMyTeamData would overlook a change that a getter has read first.
    public string MyTeamId => Me.TeamId is { Length: > 0 } teamId ? teamId : "team_id_cannot_exist";
    public string MyName => PlayerName.Current;
    public string MyCountry => Me.Locale is { Length: > 0 } locale ? locale : NativeInterface.GetCurrentLocaleID();

    private static User Me => TeamDBController.Instance.MyData;

    public static void Init() => TeamDBController.OnMyDataValueChanged.AddListener(OnChangeMyTeamData);
    public static Sprite? GetTeamBadgeSprite(int badgeIndex) =>
        SpriteCacheHelper.Get(TeamDBController.Instance.GetTeamBadgeSpriteKey(badgeIndex));

    public static void PlayButtonClickSound() => CXSoundHelper.Play("covey_button_click");
    public static void ShowTeamInfoPopup(string teamId) => TeamInfoPopup.OpenPopup(teamId, "ByLeaderboard", onClose: null);

    private static void OnChangeMyTeamData(User user, Team team)
    {
        var seen = Run.State<State>();
        if ((seen.BeforeMyName, seen.BeforeTeamId, seen.BeforeLevel) == (user.Name, team.UId, user.Level))
            return;

        (seen.BeforeMyName, seen.BeforeTeamId, seen.BeforeLevel) = (user.Name, team.UId, user.Level);
        TallyboardHelper.ReserveUpdateAllCaches();
    }
}
