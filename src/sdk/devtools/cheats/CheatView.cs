/*
 * Fills a scrolling grid of two columns with pooled buttons, one for each registered cheat. Layout
 * builds the fixed parts, OnEnabled takes and places the buttons, and OnDisabled gives them back,
 * so a cheat added while the tab is open appears the next time it opens. The number of buttons
 * decides both the height of the content and where the pad's sheet ends.
 */
using Lexiglade.Look;
using Q7RModule.CXPool;

namespace Lexiglade.Devtools;

/// <summary>The pad's tab with a button for every cheat that is registered when the tab opens.</summary>
public sealed class CheatView : CheatPadView
{
    private const float RowPitch = 92, ColumnX = 156, Margin = 20, FootWhenEmpty = 680;

    private readonly List<CheatPadButton> buttons = [];
    private SceneObject list = null!, cheatParent = null!, nothing = null!;

    /// <summary>
    /// Five buttons make three rows, so the sheet ends at 276 + 276 + 20 = 572. From LowestFoot on
    /// it stops growing, and the list scrolls instead.
    /// </summary>
    public override float Foot => buttons.Count == 0 ? FootWhenEmpty : Math.Min(ContentTop + Height + Margin, LowestFoot);

    /// <summary>
    /// Adding one before the integer division gives an odd last button a row of its own.
    /// </summary>
    private float Height => (buttons.Count + 1) / 2 * RowPitch;

    public static void Layout(SceneObject page)
    {
        var view = page.Add<CheatView>();
        view.nothing = page.Layer("Nothing");
        view.nothing.Fox("sleep", 260).Put(360, 560);
        view.nothing.Note("Note", "No cheats are registered.", 25, Palette.PlainSoft).Put(360, 606);
        view.list = page.Child("Cheats");
        view.cheatParent = ScrollView.AddTo(view.list).Content;
    }

    protected override void OnEnabled()
    {
        foreach (var info in CheatManager.Instance.GetCheatInfos())
        {
            if (Pool.GetItem<CheatPadButton>(cheatParent) is not { } button)
                continue;

            button.Initialize(info);
            // The position follows from the buttons placed so far, so a cheat that got no button
            // leaves no gap. Index 3 gives row 1, column 1, which is x 156 and y -132.
            var (row, column) = Math.DivRem(buttons.Count, 2);
            button.Anchored(Anchors.Top, Anchors.Center).At(column == 0 ? -ColumnX : ColumnX, -40 - row * RowPitch);
            buttons.Add(button);
        }

        nothing.Active = buttons.Count == 0;
        // Must come after the loop, because Foot and Height depend on the final count.
        list.Span(32, ContentTop, 688, Foot - Margin);
        cheatParent.SizeDelta = cheatParent.SizeDelta with { Y = Height };
    }

    protected override void OnDisabled()
    {
        buttons.ForEach(button => Pool.Abandon(button.Owner));
        // The next opening counts from zero again, and no button is given back twice.
        buttons.Clear();
    }
}
