using System.Runtime.CompilerServices;

namespace Q7RPlatform.Core;

/// <summary>What every alert and share sheet must have.</summary>
internal static class DialogChecks
{
    public static void TitleAndMessage(this ArgumentCheck check, string title, string message, [CallerMemberName] string operation = "")
    {
        check.NotEmpty(title, operation: operation);
        check.NotEmpty(message, operation: operation);
    }
}
