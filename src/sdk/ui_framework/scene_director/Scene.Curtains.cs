using Q7RModule.Core;

namespace Lexiglade.UiFramework;

// A member's camera, which is a canvas whose layer is its depth, and the curtain that keeps the pointer from it.
public partial class Scene
{
    public static Canvas? SceneCamera => CameraOfCurrent(CurrentScene());
    public static Canvas? PopupCamera => CameraOfCurrent(CurrentPopup());

    /// <summary>Only depths above 0 count.</summary>
    public static Canvas? TopOverlayCamera => ActiveOverlays.Select(GetCamera).Where(cam => cam?.Layer > 0).MaxBy(cam => cam!.Layer);

    internal static void TurnOnCamera(SceneObject scene, bool isOn)
    {
        scene.FindCameraForObject()?.Enabled = isOn;
        SetCurtain(scene, false);
    }

    private static void SetFrontCurtains(bool isOn)
    {
        if (CurrentPopup() is { } popup)
            SetCurtain(popup, isOn);
        else if (CurrentScene() != null)
            SetGroundCurtains(isOn);
    }

    /// <summary>Of all that lies beneath the popups.</summary>
    private static void SetGroundCurtains(bool isOn)
    {
        if (CurrentScene() is { } scene)
            SetCurtain(scene, isOn);
        foreach (var overlay in ActiveOverlays)
            SetCurtain(overlay, isOn);
    }

    private static void SetCurtain(SceneObject? sceneMember, bool isOn)
    {
        Debugger.Assert(sceneMember != null, "sceneMember is null");
        if (!sceneMember.Exists())
            return;

        var (curtain, cam) = (GetCurtain(sceneMember), GetCamera(sceneMember));
        Debugger.Assert(curtain != null, "curtain is null");
        Debugger.Assert(cam != null, "cam is null");
        Debugger.Assert(curtain?.Get<HitArea>() != null, "boxCol is null");
        if (isOn && curtain != null && cam != null)
            SceneMember.Hang(curtain, cam);

        sceneMember.Send("OnCurtainActive", isOn);
        curtain?.Active = isOn;
    }

    private static SceneObject? GetCurtain(SceneObject sceneMember)
    {
        var curtain = sceneMember.Find(SceneMember.CurtainName);
        Debugger.Assert(sceneMember.GetHandler() != null);
        Debugger.Assert(curtain?.Get<HitArea>() != null);
        return curtain;
    }

    private static Canvas? GetCamera(SceneObject? sceneMember)
    {
        Debugger.Assert(sceneMember != null, "Scene.GetCamera sceneMember is null");
        var cam = sceneMember?.Find(SceneMember.CameraName)?.Get<Canvas>();
        Debugger.Assert(sceneMember?.GetHandler() != null);
        Debugger.Assert(cam != null);
        return cam;
    }

    private static Canvas? CameraOfCurrent(SceneObject? member)
    {
        Debugger.Assert(member != null);
        return member == null ? null : GetCamera(member);
    }

    private static int DepthOf(SceneObject member) => GetCamera(member)?.Layer ?? 0;
}
