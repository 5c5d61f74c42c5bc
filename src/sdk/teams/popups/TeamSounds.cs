using Q7RModule.CXSound;

namespace Q7RPlatform.Covey.UI;

/// <summary>The sound of the team screens' buttons.</summary>
internal static class TeamSounds
{
    public static void Click() => CXSoundHelper.Play("covey_button_click");
}
