/*
 * Gathers what the rush reads from the game's name, team, level, sprite and sound code behind
 * static members. The name and team id last seen are kept in a State obtained from Run.State. They
 * are written both when MyName or MyTeamId is read and when the team listener added by Init runs.
 */
using Lexiglade.Rankings;
using Lexiglade.Shell;
using Q7RModule.CXSound;
using Q7RModule.ResourceCacheSystem;
using Q7RPlatform.Covey;

namespace Q7RPlatform.GildmoreRush.Template.Rush;

/// <summary>What the rush needs from the game: the player's name, team and level, pictures of the prizes, and the click sound.</summary>
public static class ExternalFunctionsDelegate
{
    private sealed class State
    {
        public string beforeMyName = "BEFORE_NAME_CANNOT_EXIST", beforeTeamId = TeamDelegate.NoTeamIdYet;
    }

    /// <summary>
    /// Reading this also stores the name in beforeMyName.
    /// </summary>
    public static string MyName => Own.beforeMyName = PlayerName.Current;
    public static string TempMyName => PlayerName.Temporary;
    /// <summary>
    /// Stores the id as the controller has it, and returns it after OrNoTeamId, so the two can
    /// differ.
    /// </summary>
    public static string MyTeamId => TeamDelegate.OrNoTeamId(Own.beforeTeamId = TeamDBController.Instance.MyData.TeamId);

    private static State Own => Run.State<State>();

    public static void Init() => TeamDBController.OnMyDataValueChanged.AddListener(OnChangeMyTeamData);

    public static void OnChangeMyTeamData(User user, Team team) => (Own.beforeTeamId, Own.beforeMyName) = (team.UId, user.Name);

    public static string CreateTempMyName() => PlayerName.CreateTemporary();
    public static int GetCurrentLevel() => CommonFunctions.GetFurthestLevel();

    /// <summary>
    /// Ranks below 1 or beyond LastPrizeRank give null, so a caller must handle a missing picture.
    /// </summary>
    public static Sprite? GetRewardImage(int rank) => rank switch
    {
        1 => SpriteCacheHelper.Get("ui_reward_star_purple_big"),
        2 => SpriteCacheHelper.Get("ui_reward_star_red_big"),
        3 => SpriteCacheHelper.Get("ui_reward_star_blue_big"),
        >= 4 and <= RushSeason.LastPrizeRank => SpriteCacheHelper.Get("ui_reward_star_wood_big"),
        _ => null,
    };

    public static void PlayButtonClickSound() => CXSoundHelper.Play("Tallyboard_button_click");

    /// <summary>Does nothing. The list calls <see cref="TeamDelegate"/>.</summary>
    public static void ShowTeamInfoPopup(string teamId) { }
}
