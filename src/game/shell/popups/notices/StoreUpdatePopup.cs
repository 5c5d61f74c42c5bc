using Lexiglade.Store;
using Q7RPlatform.Core;

namespace Lexiglade.Shell;

/// <summary>Leads to the newer version in the store. An update that must be made has no cross, and so ignores Escape too.</summary>
public sealed class StoreUpdatePopup : NoticePopup
{
    public const string APP_NAME = "Lexiglade";

    public static void Layout(SceneObject root) => root.Add<StoreUpdatePopup>().Build("OK", OnClickOK);

    public static void OnClickOK() => TillMaster.OpenStore(reviewPage: false);

    public override void OnWillEnter(object? param)
    {
        string store = ApplicationUtil.IsAppleStore ? "the App Store" : "Google Play";
        Tell("Update", "download", $"A new version is now available!\nUpdate from {store}\n& enjoy {APP_NAME} more!");
        Panel.Close!.Owner.Active = StoreUpdateChecker.GetVersionSuggestion()?.UpdatePriority != UpdatePriority.MustImmediately;
    }

    public void OnClickClose() => Hide();

    protected override void OnClose() => OnClickClose();
}
