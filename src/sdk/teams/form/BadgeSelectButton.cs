/*
 * Builds a cell of the badge grid and switches it between two looks. Layout creates both
 * backgrounds once; Show then makes one of them active and sets the badge. Cells are reused, so
 * Show must run each time one is taken from the pool.
 */
using Lexiglade.Look;
using Q7RModule.CXPool;

namespace Q7RPlatform.Covey.UI;

/// <summary>A button for one badge. The team's present badge has a raised green background.</summary>
internal sealed class BadgeSelectButton(SceneObject well, SceneObject raised, TeamBadge badge) : Recycler
{
    public const float Side = 100;

    public static Template Template => new("Covey_BadgeSelectButton", Layout);

    public required Button Button { get; init; }

    private static void Layout(SceneObject root)
    {
        root.Sized(Side, Side).Add<HitArea>();
        var button = root.Add<Button>();
        var well = root.Well("Well", 92, 92, 22, .6f).Owner;
        root.Add(new HoverLight(button, root.Flat("Hover", 92, 92, 22, Palette.Warmth)));
        var raised = root.Sheet("Chosen", 94, 92, 24, Tone.Leaf, lip: 5, shadow: .2f).At(0, 2).Owner;
        root.Add(new BadgeSelectButton(well, raised, root.TeamBadge("Badge", 0, 78)) { Button = button });
    }

    public void Show(int index, bool isChosen)
    {
        (well.Active, raised.Active) = (!isChosen, isChosen);
        // Both looks set the position, because a reused cell may still have the other one.
        badge.At(0, isChosen ? 2 : -1).Index = index;
    }
}
