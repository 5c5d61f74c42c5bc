using System.Runtime.CompilerServices;

namespace Q7RPlatform.Core;

/// <summary>Checks the texts of an alert or a share sheet.</summary>
internal static class DialogChecks
{
    public static void TitleAndMessage(this ArgumentCheck check, string title, string message, [CallerMemberName] string operation = "")
    {
        check.NotEmpty(title, operation: operation);
        check.NotEmpty(message, operation: operation);
    }
}
