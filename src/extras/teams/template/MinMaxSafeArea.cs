namespace Q7RPlatform.Covey.UI;

/// <summary>Moves a rectangle's upper and lower edge inwards by a part of what the device covers there.</summary>
public sealed class MinMaxSafeArea : Component
{
    private const float Share = .4f;

    public void ApplySafeArea()
    {
        Owner.OffsetMin += new Vector2(0, Share * View.SafeArea.Bottom);
        Owner.OffsetMax -= new Vector2(0, Share * (View.ScreenSize.Y - View.SafeArea.Top));
    }

    protected override void OnCreated() => ApplySafeArea();
}
