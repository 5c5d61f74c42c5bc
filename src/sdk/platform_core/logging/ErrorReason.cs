namespace Q7RPlatform.Diagnostics;

/// <summary>Whether an operation succeeded, and if not, the reason.</summary>
public readonly record struct ErrorReason(bool isOk, string reason)
{
    public static ErrorReason Ok => new(true, "");
}
