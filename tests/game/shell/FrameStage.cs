/*
 * Builds a small main scene whose pages and popups write their life-cycle calls into one shared
 * list, so that a test can compare the order of events as a single string. Start launches a game
 * with this app, and BeforeSceneLoad defines the scene that FirstScene names. Handlers and buttons
 * report through Tell; a test reads through Told, which empties the list as well. A test that
 * wants its own events alone therefore calls Told once after its set-up and throws the answer
 * away.
 */
using Lexiglade.Look;
using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Tests;

/// <summary>The main scene's pages and popups, reduced to ones that only record what happens to them.</summary>
internal sealed class FrameStage : App
{
    public override string FirstScene => "Stage";

    private static List<string> Diary => Run.State<List<string>>();

    public static Game Start()
    {
        var game = Game.Start(app: new FrameStage());
        // The first frame runs here, because callers change pages directly after Start.
        game.Step();
        return game;
    }

    /// <summary>What happened since the last call.</summary>
    public static string Told()
    {
        // An empty list gives an empty string, which tests compare to show that nothing was heard.
        string told = string.Join(", ", Diary);
        Diary.Clear();
        return told;
    }

    public static void Tell(string what) => Diary.Add(what);

    public override void BeforeSceneLoad() => Scenes.Define(FirstScene, scene =>
    {
        var pages = scene.Child("Pages");
        pages.Add(new TZLPageManager { Tabs = new Dictionary<string, string> { ["Tab"] = "B" } });
        // Each pass of the loop has its own name variable, so each button's callback tells the
        // page it sits on.
        foreach (string name in new[] { "A", "B", "C" })
            pages.Child(name).Add<Page>().PageCanvas.Owner.TextButton("Press", name, Tone.Leaf).OnClick(() => Tell($"{name} pressed"));

        // Dialog and Forced differ only in the close flag: Escape closes the first and is
        // swallowed by the second.
        scene.Child("Popups").Add(new TZLPopupManager(
        [
            new("Plain", root => root.Add<Popup>()),
            new("Other", root => root.Add<Popup>()),
            new("Dialog", root => root.Add<Popup>().Dress(close: true)),
            new("Forced", root => root.Add<Popup>().Dress(close: false)),
            new("Slide", root => root.Add<Popup>().Owner.Add(new SlideAnimationByTessel(root.Layer("Body"))
            {
                InDirection = SlideAnimationByTessel.DIRECTION.DOWN,
                OutDirection = SlideAnimationByTessel.DIRECTION.LEFT,
            })),
        ]));
        scene.Add<BackKey>();
        scene.Child("Background").Add<BgManager>();
        scene.Child("Messages").Add<MessageSystem>();
    });

    private sealed class Page : TZLPageHandler
    {
        /// <summary>
        /// Without a parameter the text would end in a space, "A enters ", which Trim removes.
        /// </summary>
        public override void OnWillEnter(object? param) => Tell($"{Name} enters {param}".Trim());
        public override void OnDidEnter(object? param) => Tell($"{Name} entered");
        public override void OnWillLeave() => Tell($"{Name} leaves");
        public override void OnDidLeave() => Tell($"{Name} left");
        public override void Refresh() => Tell($"{Name} refreshed");

        protected override void OnUpdate()
        {
            if (Input.BackPressed)
                Tell($"{Name} back");
        }
    }

    private sealed class Popup : TZLPopupHandler
    {
        public void Dress(bool close) => Dialog(400, 800, "Title", close: close);

        public override void OnWillEnter(object? param) => Tell($"{Name} enters {param}".Trim());
        public override void OnDidEnter(object? param) => Tell($"{Name} entered");
        public override void OnDidLeave() => Tell($"{Name} left");
    }
}
