using Lexiglade.Look;
using Lexiglade.Puzzle;
using Tessel;

namespace Lexiglade.Shell;

/// <summary>The player's home between levels.</summary>
public sealed class MainPage : TZLPageHandler
{
    private TextButton play = null!;

    public static void Layout(SceneObject root)
    {
        var page = root.Add<MainPage>();
        page.PageCanvas.Owner.Logo(108).Put(360, 204);
        page.play = page.PageCanvas.Owner.TextButton("Play", "", Tone.Marigold, 400, 118).Put(360, 938).OnClick(Play);
    }

    public override void OnWillEnter(object? param)
    {
        BgManager.Instance.SetBg(Root.Data.gameData.record.currPackIndex, "play");
        play.Label.Value = $"LEVEL {CommonFunctions.GetMyLevel()}";
    }

    private static void Play()
    {
        var cursor = Root.Data.gameData.record;
        TZLPageManager.Change("PlayPage", new object[] { cursor.currPackIndex, cursor.currLevelIndex, "normal" });
    }
}
