namespace Lexiglade.Accounts;

/// <summary>Turns the exceptions of a request into a missing reply.</summary>
public static class RestReplies
{
    /// <summary>Returns null if the request was cancelled or could not be made.</summary>
    public static async Task<T?> OrNoReply<T>(this Task<T?> request) where T : class
    {
        try
        {
            return await request;
        }
        catch (Exception error) when (error is OperationCanceledException or FormatException)
        {
            Debugger.Log($"A request ended without a reply: {error.Message}");
            return null;
        }
    }
}
