namespace Q7RPlatform.Diagnostics;

/// <summary>Whether an operation went well, and why not.</summary>
public readonly record struct ErrorReason(bool isOk, string reason)
{
    public static ErrorReason Ok => new(true, "");
}
