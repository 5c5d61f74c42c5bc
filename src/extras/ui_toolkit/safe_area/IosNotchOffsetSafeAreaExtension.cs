using Lexiglade.Device;

namespace Q7RModule.Utility;

/// <summary>Moves the upper and the lower edge of the safe area on phones with a notch.</summary>
public sealed class IosNotchOffsetSafeAreaExtension : AbstractSafeAreaExtension
{
    /// <summary>In shares of the screen's height, upwards.</summary>
    public float topRatioOffset { get; init; }

    /// <inheritdoc cref="topRatioOffset"/>
    public float bottomRatioOffset { get; init; }

    public static bool IsNotchDevice() =>
        Phone.Platform == RuntimePlatform.IOS && Vector2.DistanceSquared(View.SafeArea.Size, View.ScreenSize) >= 1e-10f;

    public override void ChangeSafeAreaInRatio(ref Rect safeArea)
    {
        if (IsNotchDevice())
            ChangeOffset(ref safeArea);
    }

    public void ChangeOffset(ref Rect safeArea) =>
        safeArea = Rect.Between(safeArea.Min + new Vector2(0, bottomRatioOffset), safeArea.Max + new Vector2(0, topRatioOffset));
}
