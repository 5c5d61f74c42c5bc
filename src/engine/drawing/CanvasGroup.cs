namespace Lexiglade.Engine;

/// <summary>Fades all below its object as one, and can keep the pointer from it.</summary>
public sealed class CanvasGroup : Component
{
    public float Opacity { get; set; } = 1;

    /// <summary>When off, the controls below still stop the pointer, but do not answer.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>When off, the pointer goes through all that is below.</summary>
    public bool TakesPointer { get; set; } = true;
}
