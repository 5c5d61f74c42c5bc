using Lexiglade.Device;
using Lexiglade.Look;
using Lexiglade.Shell;

namespace Q7RPlatform.Core;

/// <summary>Shows the device's top sheet in the game's look, and keeps all input from the game below.</summary>
public sealed class SheetScreen : Component
{
    private const double RisesIn = .22, LeavesIn = .14;
    private const float Rise = 72;

    private sealed class State
    {
        public readonly Dictionary<Type, Action<SceneObject, DeviceSheet>> Layouts = [];
        public readonly List<SheetScreen> Open = [];
    }

    private readonly DeviceSheet sheet;
    private readonly Veil veil;
    private readonly CanvasGroup page;

    private SheetScreen(DeviceSheet sheet, Veil veil, CanvasGroup page) => (this.sheet, this.veil, this.page) = (sheet, veil, page);

    private static State Own => Run.State<State>();

    public static void Install() => Sheets.Changed += Follow;

    /// <summary>Gives a kind of sheet its look. The layout fills an object as large as the stage, named as the sheet's type.</summary>
    public static void Define<T>(Action<SceneObject, T> layout) where T : DeviceSheet =>
        Own.Layouts[typeof(T)] = (page, sheet) => layout(page, (T)sheet);

    protected override void OnCreated()
    {
        Owner.KeepAcrossScenes();
        Owner.Add(new Modal(OnKey, Stacking.OnSystem.Sheet));
    }

    protected override void OnEnabled()
    {
        page.Opacity = 0;
        page.TweenOpacity(1, RisesIn / 2).Unscaled();
        page.Owner.At(0, -Rise).TweenY(0, RisesIn).Ease(Ease.OutCubic).Unscaled();
    }

    // A covered sheet is only hidden, so the text that the player has typed is still there when the sheet shows again.
    private static void Follow()
    {
        var open = Own.Open;
        foreach (var screen in open.ToArray())
        {
            if (screen.sheet.IsOpen)
                screen.Owner.Active = screen.sheet == Sheets.Top;
            else
                screen.Leave();
        }

        if (Sheets.Top is { } top && !open.Exists(screen => screen.sheet == top))
            Show(top);
    }

    private static void Show(DeviceSheet sheet)
    {
        SceneObject? root = null;
        try
        {
            SceneObject.Build("SystemSheet", parent: null, screen => Layout(root = screen, sheet));
            Own.Open.Add(root!.Get<SheetScreen>()!);
        }
        catch (Exception error)
        {
            // Cancel the sheet. Game time stands still while a sheet is open, and the player could not close this one.
            Log.Error($"{sheet.GetType().Name} cannot be shown: {error}");
            root?.Destroy();
            sheet.Cancel();
        }
    }

    private static void Layout(SceneObject screen, DeviceSheet sheet)
    {
        screen.Stretched().Add(new Canvas { Overlay = true, Layer = Canvas.SystemLayer, Order = Stacking.OnSystem.Sheet });
        var veil = screen.Veil();
        var page = screen.Layer(sheet.GetType().Name);
        screen.Add(new SheetScreen(sheet, veil, page.Add<CanvasGroup>()));
        Own.Layouts[sheet.GetType()](page, sheet);
    }

    private void OnKey(KeyStroke stroke)
    {
        if (stroke.Key == Key.Escape)
            sheet.Cancel();
        else if (stroke.Key == Key.Tab && Input.Selected == null)
            TextInput.SelectNext(Owner, backwards: stroke.Shift);
    }

    private void Leave()
    {
        Own.Open.Remove(this);
        if (!Owner.IsShown || Sheets.Top != null)
        {
            Owner.Destroy();
            return;
        }

        Input.Selected = null;
        Owner.Get<Modal>()!.Enabled = false;
        Owner.Get<Canvas>()!.TakesInput = false;
        (Owner.Name, page.Owner.Name) = ("ClosingSheet", "Page");
        veil.FadeTo(0, LeavesIn);
        page.Owner.TweenY(-Rise, LeavesIn).Ease(Ease.InQuad).Unscaled();
        page.TweenOpacity(0, LeavesIn).Unscaled().OnComplete(Owner.Destroy);
    }
}
