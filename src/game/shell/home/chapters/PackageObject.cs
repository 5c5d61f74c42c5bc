/*
 * Keeps one chapter's fold state and brings its head and rows in line with the stored progress. A
 * click on the head runs Select, which opens or closes the chapter and then has the page move the
 * list and close the other chapters. Open and Close set isOpen at once, while unfolded follows
 * through the tween. SetState must run after progress changes, because nothing here watches the
 * stored records.
 */
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Q7RPlatform.Core;
using Tessel;

namespace Lexiglade.Shell;

/// <summary>One chapter of the list: a head that is always there, and a row for each level that unfolds below it.</summary>
public sealed partial class PackageObject(LevelPage page, int index) : Component
{
    private const float RowPitch = 70, RowsMargin = 35, LockedVista = .45f;

    /// <summary>The rows of the levels. Made when the chapter first unfolds, and kept.</summary>
    private readonly List<LevelObject> levelObjectList = [];

    private Button head = null!;
    private Figure bookmark = null!, vista = null!;
    private Text nameText = null!, levelText = null!;
    private SceneObject arrow = null!, cheatButton = null!, levelObjectRoot = null!;
    private float unfolded;

    public int packIndex => index;
    public bool isOpen { get; private set; }

    internal bool IsReachable => Profile.IsEnableCheat || Pack.record.state != ProgressState.Locked;
    /// <summary>
    /// Ten levels give 10 * 70 + 35 = 735. LevelPage moves the chapters below an open one down by
    /// this much.
    /// </summary>
    internal float RowsHeight => Pack.levels.Length * RowPitch + RowsMargin;

    private Data.Pack Pack => Root.Data.packs[packIndex];
    private Color Colour => RoreZururo.ColorOfChapter(packIndex);

    public void Select()
    {
        if (!IsReachable)
            return;

        TZLSound.Play("btn");
        if (isOpen)
            Close(LevelPage.FoldSeconds);
        else
            Open(LevelPage.FoldSeconds);

        // Comes last, because the page reads isOpen to decide how much room this chapter needs.
        page.SortPackageObject(this);
    }

    public void Cheat() => page.PackageCheat(packIndex);

    /// <summary>Shows the stored progress of the chapter and, while it is unfolded, of its levels.</summary>
    public void SetState()
    {
        int state = Pack.record.state;
        bool isLocked = state == ProgressState.Locked;
        nameText.Value = Pack.name;
        nameText.Color = isLocked ? Palette.Faint : Palette.Ink;
        levelText.Value = $"{RoreZururo.GetLevel(packIndex, 0)}-{RoreZururo.GetLevel(packIndex, Pack.levels.Length - 1)}";
        levelText.Color = isLocked ? Palette.Faint : Palette.Soft;
        bookmark.Look = size => HomeArts.Bookmark(size, Colour, state);
        vista.Opacity = isLocked ? LockedVista : 1;
        // With cheats on, a locked chapter keeps its faint look but can still be clicked.
        arrow.Active = head.Interactable = IsReachable;
        cheatButton.Active = Profile.IsEnableCheat;
        if (isOpen)
            SetRows();
    }

    internal void Open(double seconds)
    {
        isOpen = true;
        SetRows();
        UnfoldTo(1, seconds);
    }

    internal void Close(double seconds)
    {
        // A chapter that is still folding passes this check, so Close(0) can shut it at once.
        if (!isOpen && unfolded == 0)
            return;

        isOpen = false;
        UnfoldTo(0, seconds);
    }

    private void SetRows()
    {
        // Starts at the count, so existing rows are kept and a row's place in the list equals its
        // level. The rows lie at -35, -105, -175 and so on.
        for (int level = levelObjectList.Count; level < Pack.levels.Length; level++)
            levelObjectList.Add(LevelObject.Build(levelObjectRoot, page, packIndex, level, Colour).At(0, -RowPitch * level - RowsMargin));

        levelObjectList.ForEach(row => row.SetState());
    }

    private void UnfoldTo(float share, double seconds) => Tweens.Float(this, () => unfolded, Unfold, share, seconds, nameof(unfolded));
}
