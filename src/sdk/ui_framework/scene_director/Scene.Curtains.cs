using Q7RModule.Core;

namespace Lexiglade.UiFramework;

// The camera and the curtain of each scene, popup and overlay. The camera is a canvas in the layer of its depth. The curtain blocks clicks.
public partial class Scene
{
    public static Canvas? SceneCamera => CameraOfCurrent(CurrentScene());
    public static Canvas? PopupCamera => CameraOfCurrent(CurrentPopup());

    /// <summary>The camera of the front overlay, among those with a depth above 0.</summary>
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

    /// <summary>Sets the curtains of the scene and the overlays, which lie beneath the popups.</summary>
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
