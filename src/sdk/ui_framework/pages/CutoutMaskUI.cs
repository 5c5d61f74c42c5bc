namespace Q7RModule.Quokka;

/// <summary>Black over the whole window, except inside the sprite masks of its canvas.</summary>
public sealed class CutoutMaskUI : Fill
{
    public CutoutMaskUI() => (Color, CoversWindow, Masking) = (Color.Black, true, Masking.ShowOutside);
}
