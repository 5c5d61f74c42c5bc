using Lexiglade.Look;

namespace Q7RPlatform.Covey.UI;

/// <summary>Tells a player for whom teams are not open yet what it takes.</summary>
public sealed class CoveyLockedUI(Text unLockText) : Component
{
    public static void Layout(SceneObject root) =>
        root.Add(new CoveyLockedUI(root.EmptyPage("Notice", "sleep", "Not open yet", "", "lock").Label));

    // Yellow cannot be read on cream.
    protected override void OnEnabled() => unLockText.Value =
        TeamDBController.Instance.GetUnlockText().Replace("<color=yellow>", $"<color={Palette.Accent}>", StringComparison.Ordinal);
}
