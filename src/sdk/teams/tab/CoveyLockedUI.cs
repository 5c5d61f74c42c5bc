using Lexiglade.Look;

namespace Q7RPlatform.Covey.UI;

/// <summary>Tells the player what they need before teams are unlocked.</summary>
public sealed class CoveyLockedUI(Text unLockText) : Component
{
    public static void Layout(SceneObject root) =>
        root.Add(new CoveyLockedUI(root.EmptyPage("Notice", "sleep", "Not open yet", "", "lock").Label));

    // Replace yellow, which cannot be read on the cream background.
    protected override void OnEnabled() => unLockText.Value =
        TeamDBController.Instance.GetUnlockText().Replace("<color=yellow>", $"<color={Palette.Accent}>", StringComparison.Ordinal);
}
