/*
 * Builds the pad, opens and closes it, and keeps its tabs. Layout creates the fixed parts, and the
 * active state of the canvas is what counts as open. The first accepted gesture runs Initialize,
 * which adds the initializer's tabs, while AddCheatPadView and RemoveCheatPadView can change the
 * tabs at other times. Views and tabs come from the pool and go back to it together. While the pad
 * is open, each late update fits the paper to the view that is showing.
 */
using Lexiglade.Look;
using Lexiglade.Shell;
using Q7RModule.CXPool;
using Q7RPlatform.Core;

namespace Lexiglade.Devtools;

/// <summary>The testers' pad: a sheet of tabs over whatever is on the screen, which a held gesture opens.</summary>
public sealed class CheatPadObject : Component
{
    private const float Top = 60, TabsY = 216;

    private readonly List<CheatViewInfo> cheatViewInfos = [];
    /// <summary>
    /// Set by Layout, which must have run before any other method uses them.
    /// </summary>
    private SceneObject canvas = null!, canvasScaler = null!, paper = null!, viewParent = null!;
    private CheatPadTabGroup toggleGroup = null!;
    private bool isInitialized;

    /// <summary>
    /// Ties a view to its tab, so that removing one by key also finds the other.
    /// </summary>
    private sealed record CheatViewInfo(string removeKey, SceneObject view, CheatPadTabView tab);

    public ICheatPadInitializer? Initializer { get; set; }
    public bool IsActive => canvas.IsShown;

    public static void Layout(SceneObject root)
    {
        var pad = root.Add<CheatPadObject>();
        // The detectors sit on the root and not on the canvas, which is inactive while the pad is
        // closed.
        root.Add<MultiTouchGestureDetector>().onGestureAccepted += pad.OnGestureAccepted;
        root.Add<RightClickGestureDetector>().onGestureAccepted += pad.OnGestureAccepted;

        var canvas = Canvas.Create("CheatPad", root, Stacking.Overlay.CheatPad);
        (canvas.Overlay, pad.canvas) = (true, canvas.Owner.Hidden());
        pad.canvas.Add(new Modal(pad.OnKey));
        pad.canvas.Add<ScreenRoom>();
        pad.canvas.Curtain(fadeSeconds: 0).Owner.Unmoved();

        var sheet = pad.canvasScaler = pad.canvas.Layer("Sheet");
        sheet.PlainSheet(Top, "icon_wrench", "Cheat pad", "For testers", pad.OnClickClose, CheatPadView.LowestFoot);
        pad.paper = sheet.Find("Paper")!;
        sheet.Rule(TabsY + 32);
        pad.toggleGroup = sheet.Child("Tabs").Span(Kit.PlainLeft, TabsY - 32, Kit.PlainRight, TabsY + 32).Add<CheatPadTabGroup>();
        pad.viewParent = sheet.Layer("Views");
    }

    public void OnGestureAccepted()
    {
        // The permission is checked again at each opening, as it may have changed since the pad
        // was created. A gesture on an open pad is ignored.
        if (!Profile.IsEnableCheat || canvas.Active)
            return;

        // Waiting for the first opening leaves the game time to set its own initializer.
        if (!isInitialized)
            Initialize();

        canvas.Active = true;
    }

    public void OnClickClose() => canvas.Active = false;

    public void Initialize()
    {
        Initializer ??= new DefaultCheatPadInitializer();
        foreach (var (i, creator) in Initializer.CheatPadViewCreators.Index())
            AddCheatPadView(creator, "", isOn: i == 0);

        // The stage has the same size in every window. A larger reference makes the sheet smaller.
        var room = View.ScreenSize / Initializer.ReferenceScale;
        // The tighter of the two ratios decides, and it never enlarges. With a reference twice the
        // stage's size in both directions, the sheet is drawn at 0.5.
        canvasScaler.Scaled(Math.Min(1, Math.Min(room.X, room.Y)));
        // The first tab in the list is not always the initializer's, since others may have been
        // added before the first opening. An empty list is left alone.
        cheatViewInfos.FirstOrDefault()?.tab.toggle.IsOn = true;
        isInitialized = true;
    }

    public void AddCheatPadView(ICheatPadViewCreator creator, string removeKey, bool isOn)
    {
        // If the pool has no item of that name, neither view nor tab is added.
        if (Pool.GetItem(creator.GetPrefabName(), viewParent) is not { } view)
            return;

        // A pooled view may come back from earlier use, so its layout, scale and depth are set
        // anew.
        view.Stretched().Scaled(1).Hidden().Depth = 0;
        var tab = Pool.GetItem<CheatPadTabView>(toggleGroup.Owner)!;
        tab.Init(creator.GetTabTitle(), view, toggleGroup, isOn);
        cheatViewInfos.Add(new CheatViewInfo(removeKey, view, tab));
    }

    /// <summary>Removes the tabs that were added with this key. The initializer's own tabs have the empty key.</summary>
    public void RemoveCheatPadView(string removeKey)
    {
        // FindAll returns a list of its own, so entries can be removed from cheatViewInfos inside
        // the loop.
        foreach (var info in cheatViewInfos.FindAll(info => info.removeKey == removeKey))
        {
            // The tab leaves its group before it returns to the pool, from where it can be handed
            // out again.
            toggleGroup.Leave(info.tab);
            Pool.Abandon(info.tab.Owner);
            Pool.Abandon(info.view);
            cheatViewInfos.Remove(info);
        }
    }

    protected override void OnCreated()
    {
        Owner.KeepAcrossScenes();

        // Creates the objects on the canvas now, without showing them.
        canvas.Active = true;
        canvas.Active = false;
    }

    // The sheet ends below the content of the open view.
    protected override void OnLateUpdate()
    {
        if (!IsActive)
            return;

        // Asked for anew each time, because the foot changes with the open tab and its content.
        // Without an active view, or for one that is no CheatPadView, the sheet has its full
        // height.
        float foot = cheatViewInfos.Find(static info => info.view.Active)?.view.Get<CheatPadView>()?.Foot ?? CheatPadView.LowestFoot;
        paper.Span(24, Top, 696, foot);
    }

    private void OnKey(KeyStroke stroke)
    {
        if (stroke.Key == Key.Escape)
            OnClickClose();
    }
}
