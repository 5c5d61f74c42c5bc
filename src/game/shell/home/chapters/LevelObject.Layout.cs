/*
 * Builds the row for one level and fills the fields that the rest of the class works with. Build
 * attaches the component, and OnAttached then creates its parts, which must exist before SetState
 * gives them text, colours and visibility.
 */
using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Shell;

public partial class LevelObject
{
    private const float Width = 620, Height = 62, Corner = 20;

    public static LevelObject Build(SceneObject rows, LevelPage page, int packIndex, int levelIndex, Color colour) =>
        rows.Child($"LevelObject{levelIndex}", row => row.Add(new LevelObject(page, packIndex, levelIndex, colour))).Get<LevelObject>()!;

    protected override void OnAttached()
    {
        var row = Owner.Sized(Width, Height);
        button = row.Add<TZLButtonGraphics>().OnClick(Select);
        // Even rows get the fainter well, .5 for level 0 against .85 for level 1, which sets
        // neighbours apart.
        bgSprite = row.Well("Well", Width, Height, Corner, opacity: levelIndex % 2 == 0 ? .5f : .85f).Owner;
        row.Add(new HoverLight(button, row.Flat("Hover", Width, Height, Corner, Palette.Warmth)));
        lastObj = row.Sheet("Next", Width, Height, Corner, Tone.Of(colour), lip: 5, shadow: .2f).Owner;
        levelText = row.Text("Number", "", 28).At(-272, 0);
        nameText = row.Text("Clue", "", 22, align: TextAlign.Left).Fit(430).At(-228, 0);
        nameText.Capitals = true;
        hardLevelEmoji = row.Icon("Hard", "hard", 44).At(232, 1);
        mark = row.Icon("Mark", "lock", 42).At(280, 0);
        cheatButton = row.RoundButton("Cheat", "bug", 44).At(184, 2).OnClick(Cheat).Owner;
    }
}
