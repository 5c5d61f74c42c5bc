using Lexiglade.Look;
using Lexiglade.UiToolkit;
using Tessel;

namespace Q7RModule.CXConsent;

/// <summary>Shared code of the account's popups. They belong to no stack of the game, and lie above the screen lock.</summary>
internal static class AccountWindow
{
    /// <summary>Portrait in every window of the game. Only another host can set a landscape screen.</summary>
    public static ScreenOrientation Orientation => View.Aspect > 1 ? ScreenOrientation.LandscapeLeft : ScreenOrientation.Portrait;

    public static bool IsLandscape(this ScreenOrientation orientation) =>
        orientation is ScreenOrientation.LandscapeLeft or ScreenOrientation.LandscapeRight;

    public static Vector2 ReferenceResolution(ScreenOrientation orientation) => orientation.IsLandscape() ? new(1136, 640) : new(640, 1136);

    /// <summary>Sets the size of the screen that the popup was designed for.</summary>
    public static void SetReferenceResolution(this Component popup, Vector2 size)
    {
        var scaler = popup.Owner.Get<CanvasScaler>();
        Debugger.Assert(scaler != null, $"{popup.GetType().Name}.UpdateUIWithOrientation scaler is null");
        scaler?.ReferenceResolution = size;
    }

    /// <summary>Defines a template by its resource name. Its objects get the last part of that name.</summary>
    public static void Define(string resource, Action<SceneObject> layout) =>
        Resources.Define(resource, new Template(resource.Split('/')[^1].Split('.')[0], layout));

    /// <param name="operation">The caller's name, for the error message if the template is missing.</param>
    public static T? Make<T>(string resource, SceneObject? parent, string operation) where T : class
    {
        var template = Resources.Template(resource);
        Debugger.Assert(template != null, $"{operation} resource is null");
        return template?.Make(parent).Get<T>();
    }

    /// <summary>Adds a veil, and a layer for the popup's content. The popup stays hidden until <see cref="Open"/>.</summary>
    public static SceneObject VeiledForm(this SceneObject popup)
    {
        popup.Stretched().Hidden().Veil();
        return popup.Layer("Form");
    }

    public static void Open(this SceneObject popup)
    {
        popup.Active = true;
        popup.Find("Form")!.PopIn().Unscaled();
    }

    /// <summary>Fills the popup with a fox in a window, three lines of text and one button. It has no cross.</summary>
    public static Button OneButtonNotice(this SceneObject popup, string title, string fox, string text, string button)
    {
        var panel = popup.VeiledForm().Popup(320, 970, title, Tone.Sky, close: false).Owner;
        panel.Window(Tone.Sky, corner: 28).Span(112, 408, 608, 652);
        panel.Fox(fox, 204).Put(366, 640);
        panel.Lines("Text", text, 27).Put(360, 736);
        return panel.TextButton(button, button, Tone.Leaf).Put(360, 880);
    }

    public static void OnPress(this Button button, Action action) => button.OnClick(() =>
    {
        TZLSound.Play("btn");
        action();
    });
}
