using Q7RModule.CXSound;

namespace Q7RPlatform.Covey.UI;

/// <summary>The two sounds of the team screens.</summary>
internal static class TeamSounds
{
    public static void Click() => CXSoundHelper.Play("covey_button_click");
    public static void Popup() => CXSoundHelper.Play("covey_popup");
}
