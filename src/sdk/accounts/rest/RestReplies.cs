namespace Lexiglade.Accounts;

/// <summary>For callers of the REST call that must come to an end whatever happens to it.</summary>
public static class RestReplies
{
    /// <summary>A request that was cancelled, or could not be made, has no reply either.</summary>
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
