namespace Q7RModule.Utility;

/// <summary>Narrows the safe area of a wide screen to an upright column in its middle.</summary>
public sealed class PortraitSafeArea : AbstractSafeAreaExtension
{
    private Vector2 previousSize;

    // The widest shape that the column may have.
    public float maxScreenWidth { get; init; } = 3;
    public float maxScreenHeight { get; init; } = 4;

    public override bool NeedUpdate()
    {
        bool hasChanged = previousSize != View.ScreenSize;
        previousSize = View.ScreenSize;
        return hasChanged;
    }

    public override void ChangeSafeAreaInRatio(ref Rect safeArea)
    {
        float aspect = View.ScreenSize.X / View.ScreenSize.Y, limit = maxScreenWidth / maxScreenHeight;
        var side = new Vector2(Math.Max(0, aspect - limit) / aspect / 2, 0);
        safeArea = Rect.Between(safeArea.Min + side, safeArea.Max - side);
    }
}
