using Lexiglade.Puzzle;
using Tessel;

namespace Lexiglade.Shell;

/// <summary>The tab that lists all chapters, of which one at a time unfolds into its levels.</summary>
public sealed partial class LevelPage : TZLPageHandler
{
    internal const double FoldSeconds = .2;

    // Measured from the list's upper edge, which lies 98 layout units below the upper edge of the stage.
    private const float FirstPackY = 97, PackPitch = 120;

    /// <summary>How much of the previous chapter stays visible above the chosen one, in layout units.</summary>
    private const float Peek = 60;

    private const float ComingSoonHeight = 290;

    private readonly List<PackageObject> packageObjectList = [];
    private SceneObject commingSoonObj = null!;

    public ScrollView scrollRect { get; private set; } = null!;

    private static Data.Pack[] Packs => Root.Data.packs;

    public override void OnWillEnter(object? param) => Rebuild();

    /// <summary>Makes room for the chapter that was just folded or unfolded, and brings it to the top.</summary>
    public void SortPackageObject(PackageObject selected) => Arrange(selected, FoldSeconds);

    public void PackageCheat(int packIndex)
    {
        if (Packs.ElementAtOrDefault(packIndex) is not { } pack)
            return;

        pack.SaveState(ProgressState.Cleared);
        foreach (var level in pack.levels)
            level.SaveState(ProgressState.Cleared);

        if (packageObjectList[packIndex].isOpen)
            packageObjectList[packIndex].Select();

        if (Packs.ElementAtOrDefault(packIndex + 1) is { } following)
            Unlock(following);

        ShowStates();
    }

    public void LevelCheat(int packIndex, int levelIndex)
    {
        if (Packs.ElementAtOrDefault(packIndex) is not { } pack || pack.levels.ElementAtOrDefault(levelIndex) is not { } level)
            return;

        level.SaveState(ProgressState.Cleared);
        if (levelIndex == pack.levels.Length - 1)
        {
            pack.SaveState(ProgressState.Cleared);
            if (Packs.ElementAtOrDefault(packIndex + 1) is { record.state: ProgressState.Locked } following)
                Unlock(following);
        }
        else if (pack.levels[levelIndex + 1] is { record.state: ProgressState.Locked } following)
        {
            following.SaveState(ProgressState.Open);
        }

        ShowStates();
    }

    public IEnumerator<Wait> StartPopup() => TZLPageManager.Find<MainPage>()!.OpenShop();

    protected override void OnEnabled() => Rebuild();

    private static void Unlock(Data.Pack pack)
    {
        pack.SaveState(ProgressState.Open);
        pack.levels[0].SaveState(ProgressState.Open);
    }

    private static float PlaceOf(int packIndex) => FirstPackY + PackPitch * packIndex;

    /// <summary>Shows the stored progress, with the player's chapter open. Nothing moves, because the player did not click.</summary>
    private void Rebuild()
    {
        while (packageObjectList.Count < Packs.Length)
            packageObjectList.Add(PackageObject.Build(scrollRect.Content, this, packageObjectList.Count));

        ShowStates();
        var current = packageObjectList[Math.Clamp(Root.Data.gameData.record.currPackIndex, 0, Packs.Length - 1)];
        if (current.IsReachable)
            current.Open(seconds: 0);

        Arrange(current, seconds: 0);
    }

    private void ShowStates() => packageObjectList.ForEach(item => item.SetState());

    private void Arrange(PackageObject selected, double seconds)
    {
        float unfolded = selected.isOpen ? selected.RowsHeight : 0;
        foreach (var item in packageObjectList)
        {
            if (item != selected)
                item.Close(seconds);

            float y = PlaceOf(item.packIndex) + (item.packIndex > selected.packIndex ? unfolded : 0);
            item.Owner.TweenY(-y, seconds, Space.Anchored);
        }

        float end = PlaceOf(packageObjectList.Count) + unfolded;
        commingSoonObj.TweenY(-end, seconds, Space.Anchored);

        // The list is long enough for even the last chapter to rest at the top.
        float scroll = Math.Max(0, PackPitch * selected.packIndex - Peek);
        var content = scrollRect.Content;
        scrollRect.Stop();
        content.TweenHeight(Math.Max(end + ComingSoonHeight, scroll + scrollRect.Viewport.Size.Y), seconds);
        content.TweenY(scroll, seconds, Space.Anchored);
    }
}
