/*
 * Builds the page of the consent form on top of a ConsentSheet, which holds the answers. Switches
 * and buttons pass the player's input to the sheet and keep no answer themselves. The sheet raises
 * Changed, and each row then reads its state back, so "Allow all" and a single switch update the
 * page in the same way.
 */
using Lexiglade.Device;
using Lexiglade.Look;

namespace Q7RPlatform.Ump;

/// <summary>The look of the device's consent form. Allowing and refusing look alike, so that neither is the easier way out.</summary>
public static class ConsentScreen
{
    private const float RowHeight = 100;

    /// <summary>
    /// The position in this array is the purpose number given to the sheet, so a new order here
    /// also changes which answer a row stands for.
    /// </summary>
    private static readonly (string Name, string Caption, string Line)[] Purposes =
    [
        ("Storage", "Store data on this device", "Needed for all the choices below"),
        ("SimpleAds", "Choose simple ads", "By language and country only"),
        ("Profile", "Build a profile for ads", "From what you play and look at"),
        ("ProfileAds", "Choose ads by my profile", "Ads that may suit you better"),
    ];

    public static void Layout(SceneObject page, ConsentSheet sheet)
    {
        float y = page.PlainSheet(356, "icon_shield", "Your privacy", "You can change this in the settings", sheet.Cancel).ContentTop;
        page.Lines("Note", "Choose what your data may be used for.\nThe game's own ads use none of it.", 23, align: TextAlign.Left)
            .Put(60, y + 32);

        y += 92;
        foreach (var (i, (name, caption, line)) in Purposes.Index())
        {
            // Row 1 has its rule at y + 100 and its switch in the middle, at y + 150. The rule
            // after the loop closes the fourth row at y + 400.
            page.Rule(y + i * RowHeight);
            Follow(page.SwitchRow(name, y + (i + .5f) * RowHeight, caption, sheet.IsAllowed(i), line), sheet, i);
        }

        page.Rule(y + Purposes.Length * RowHeight);
        page.PlainButton("Refuse", "Allow none").Put(204, Kit.PlainFoot - 176).OnClick(() => sheet.AnswerAll(false));
        page.PlainButton("Allow", "Allow all").Put(516, Kit.PlainFoot - 176).OnClick(() => sheet.AnswerAll(true));
        page.PlainButton("Save", "Save my choice", yes: true, Kit.PlainWidth).Put(360, Kit.PlainFoot - 76).OnClick(sheet.Save);
    }

    private static void Follow(Toggle toggle, ConsentSheet sheet, int purpose)
    {
        var look = toggle.Owner.Add<CanvasGroup>();
        toggle.Changed += on => sheet.Switch(purpose, on);
        sheet.Changed += Show;
        Show();

        void Show()
        {
            // Set silently, so that showing the sheet's state does not come back to it as a switch
            // by the player.
            toggle.SetSilently(sheet.IsAllowed(purpose));
            toggle.Interactable = sheet.CanSwitch(purpose);
            look.Opacity = toggle.Interactable ? 1 : .45f;
        }
    }
}
