namespace Lexiglade.Play;

/// <summary>The points of a script: layout units from the centre of the stage, y upwards.</summary>
internal static class StagePoint
{
    public static Vector2 Of(SceneObject shown) => FromWorld(shown.WorldRect.Center);
    public static Vector2 FromWorld(Vector2 world) => View.WorldToScreen(world) - View.ScreenSize / 2;
    public static Vector2 ToScreen(Vector2 point) => point + View.ScreenSize / 2;
    public static string Written(Vector2 point) =>
        FormattableString.Invariant($"{(int)MathF.Round(point.X)} {(int)MathF.Round(point.Y)}");
}
