namespace Lexiglade.Engine;

/// <summary>Fades everything below its object as one picture. Can also disable the controls there, or hide them from the pointer.</summary>
public sealed class CanvasGroup : Component
{
    public float Opacity { get; set; } = 1;

    /// <summary>If false, the controls below are disabled. They still cover what lies behind them.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>If false, the pointer ignores everything below.</summary>
    public bool TakesPointer { get; set; } = true;
}
