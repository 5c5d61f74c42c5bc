using Lexiglade.Device;
using Q7RModule.Core;

namespace Lexiglade.UiFramework;

// Finding and measuring.
public partial class Scene
{
    private const float BannerShare = .078125f;
    private const string BannerBlockName = "BannerBlock";

    /// <summary>Finds an active object by name. The search includes <paramref name="go"/> itself.</summary>
    public static SceneObject? FindInChildren(SceneObject go, string name) =>
        go.SelfAndBelow().FirstOrDefault(each => each.Active && each.Name == name);

    public static Component? GetHandlerTyped(SceneObject go, Type type) => go.Components.FirstOrDefault(type.IsInstanceOfType);
    public static bool HasHandlerTyped(SceneObject go, Type type) => GetHandlerTyped(go, type) != null;
    public static bool IsSceneRoot(SceneObject go) => HasHandlerTyped(go, typeof(IGameScene));
    public static SceneObject? FindSceneRoot(SceneObject go) => FindHandler(go, typeof(IGameScene));

    public static SceneObject? FindHandler(SceneObject? go, Type type) =>
        go == null || HasHandlerTyped(go, type) ? go : FindHandler(go.Parent, type);

    /// <summary>The box, in world units, around the object's position and everything that it draws.</summary>
    public static Rect GetRenderBound(SceneObject go) => BoxAround(go, part => part is Graphic and not HitArea);

    /// <summary>Like <see cref="GetRenderBound"/>, but includes invisible touch areas, and is relative to the object's position.</summary>
    public static Rect GetBound(SceneObject go)
    {
        var box = BoxAround(go, part => part is Graphic or BoxCollider);
        return new Rect(box.Min - go.Position.XY(), box.Size);
    }

    public static Vector2 GetCameraSizeInWorldSpace(Canvas cam) => cam.Owner.WorldRect.Size;

    /// <summary>Blocks the pointer in the strip at the bottom of the view, where a banner would lie.</summary>
    public static void BlockBanner(Canvas? cam)
    {
        Debugger.Assert(cam != null);
        if (cam == null)
            return;

        var strip = cam.Owner.Find(BannerBlockName) ?? cam.Owner.Child(BannerBlockName).Anchored(Anchors.Bottom);
        strip.Size = cam.Owner.Size * new Vector2(1, BannerShare);
        strip.BringToFront();
        strip.GetOrAdd<HitArea>().Enabled = true;
    }

    public static bool SupportsFastBlur() => !Phone.GraphicsDeviceName.Contains("adreno", StringComparison.OrdinalIgnoreCase);

    private static Rect BoxAround(SceneObject go, Func<Component, bool> counts) => go.GetAllBelow<Component>()
        .Where(counts)
        .Select(part => LocalBox(part).Transformed(part.Owner.WorldMatrix))
        .Aggregate(
            new Rect(go.Position.XY(), Vector2.Zero),
            (all, box) => Rect.Between(Vector2.Min(all.Min, box.Min), Vector2.Max(all.Max, box.Max)));

    private static Rect LocalBox(Component part) => part switch
    {
        Mesh mesh => part.Owner.Get<PlaneObject>()?.Shape?.Bounds ?? mesh.Bounds,
        BoxCollider { Size: { } size } box => Rect.Around(box.Offset, size),
        _ => part.Owner.Rect,
    };
}
