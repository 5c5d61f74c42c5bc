/*
 * Hosts the shop's list as a tab. Build creates the list once, and each entry resets and sorts it.
 * Clicks pass through the list's OnButton, which ignores them while scrolling is disabled, and
 * return to ButtonAction here.
 */
using Lexiglade.Look;
using Lexiglade.Shell;
using Q7RPlatform.Core;
using Tessel;

namespace Lexiglade.Store;

/// <summary>The shop's tab on the home page, which has the coin bar. Always shows the full list.</summary>
public sealed class ShopPage : TZLPageHandler
{
    private TextButton? testBtn;

    public ScrollView scrollRect => List.scrollRect;

    internal ShopList List { get; private set; } = null!;

    public static ShopPage Build(SceneObject tab)
    {
        var page = tab.Add<ShopPage>();
        page.List = ShopList.AddTo(page.PageCanvas.Owner, bottom: 1180, page, page.OnButton);
        return page;
    }

    /// <summary>
    /// Only changes the stored setting; the rows move at the next Sort.
    /// </summary>
    public static void OnClickTest() => ShopList.SwitchPayerOrder();

    public override void OnWillEnter(object? param)
    {
        List.isMoreOffer = true;
        // Init must come before Sort, because it hides the restore button, for which Sort would
        // otherwise leave room.
        List.Init();
        Sort();

        // Created at most once, on the first entry with cheats on; later entries only show or hide
        // it.
        if (Profile.IsEnableCheat)
            testBtn ??= PageCanvas.Owner.TextButton("Test", "iap", Tone.Cream, 80, 52).Put(654, 150).AtHead().OnClick(OnClickTest);

        testBtn?.Owner.Active = Profile.IsEnableCheat;
    }

    public void Sort() => List.Sort();

    public string GetWhere() => "store";

    public void OnButton(SceneObject button) => List.OnButton(button, ButtonAction);

    /// <summary>Builds the rows of the list, one a frame, and draws their pictures on workers.</summary>
    public IEnumerator<Wait> PrepareRows()
    {
        // Rows start hidden, so this finds none before the first Sort. Where tests each row as its
        // turn comes, so one hidden meanwhile is skipped.
        foreach (var row in List.Rows.Where(row => row.Owner.Active))
        {
            yield return Wait.NextFrame;
            row.Prepare();
            row.Owner.PrepareArt(includeInactive: true);
        }
    }

    private void ButtonAction(string name)
    {
        if (name == "Setting")
            TZLPopupManager.Show(nameof(SettingPopup), TZLPageManager.CurrentPage, "shop");
        else
            List.ButtonAction(name);
    }
}
