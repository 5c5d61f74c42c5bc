using Lexiglade.UiFramework;
using Q7RModule.Core;
using SkiaSharp;
using static Lexiglade.Tests.FrameStage;

namespace Lexiglade.Tests;

/// <summary>White scenes A to C, popups P to R and "Slow", and overlays O and N. All record the calls that they get.</summary>
internal static class DirectorStage
{
    /// <summary>A run with nothing but an empty scene.</summary>
    public static Game StartEmpty()
    {
        var game = Game.Start(app: new Empty());
        game.Step();
        return game;
    }

    public static void LayOut(SceneObject stage)
    {
        var (scenes, popups, overlays) = (stage.Child("GameScene"), stage.Child("PopupWnd"), stage.Child("UIOverlay"));
        foreach (string name in new[] { "A", "B", "C" })
            Member(scenes, name, 0).Owner.Add(new Fill { CoversWindow = true, TakesPointer = true });
        foreach (string name in new[] { "P", "Q", "R" })
            Member(popups, name, 0).Owner.Child("Sheet").Sized(100, 100).Add<HitArea>();

        var slow = Member(popups, "Slow", 0);
        var (body, up) = (slow.Owner.Child("Body"), PopupAnimation.DIRECTION.UP);
        slow.Owner.Parent!.Add(new PopupAnimation { Cam = slow, Target = body, ShowDirection = up, CloseDirection = up });
        Member(overlays, "O", 3);
        Member(overlays, "N", 3);
    }

    public static Canvas Member(SceneObject root, string name, int depth) => root.Child(name).Add<Teller>().Owner.LayOutMember(depth);
    public static SceneObject Named(string path) => SceneObject.FindAnywhere(path, includeInactive: true)!;

    /// <summary>The shown members whose curtains are on.</summary>
    public static string Curtains() =>
        string.Concat(SceneObject.Everything().Where(each => each.Name == "curtain").Select(each => each.Parent!.Name));

    /// <summary>Returns the colour in the window at a point, counted from its middle, y upwards.</summary>
    public static SKColor PixelAt(this Game game, int x, int y)
    {
        game.Host.Draw();
        using var shot = game.Host.Shot();
        return shot.GetPixel(shot.Width / 2 + x, shot.Height / 2 - y);
    }

    private sealed class Empty : App
    {
        public override string FirstScene => "Stage";

        public override void BeforeSceneLoad() => Scenes.Define(FirstScene, _ => { });
    }

    /// <summary>Has public, explicit and private methods, because the director must find all three kinds.</summary>
    internal sealed class Teller : Component, IGameScene, IPopupWnd, IUIOverlay
    {
        private bool exchanged;

        public void DoDataExchange() => exchanged = true;
        public void OnEnterScene(object param) => Enters(param);
        public void OnLeaveScene() => Tell($"{Name} left");
        void IPopupWnd.OnEnterPopup(object param) => Enters(param);
        void IPopupWnd.OnLeavePopup() => Tell($"{Name} left");
        public void OnEnterUIOveray(object param) => Enters(param);
        public void OnLeaveUIOveray() => Tell($"{Name} left");
        public void OnDidEnterScene() => Tell($"{Name} entered");
        public void OnWillLeaveScene() => Tell($"{Name} leaves");
        public void OnDidEnterPopup() => Tell($"{Name} entered");
        public void OnWillLeavePopup() => Tell($"{Name} leaves");
        public void OnEscape() => Tell($"{Name} escape");

        private void Enters(object param)
        {
            Assert.True(exchanged && Owner.IsShown);
            exchanged = false;
            Tell(param == Owner ? $"{Name} enters" : $"{Name} enters {param}");
        }
    }
}
