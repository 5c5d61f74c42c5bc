namespace Lexiglade.Store;

/// <summary>A subscription that the player has bought, and the time that is left of it.</summary>
public sealed record SubscriptionInfo(string ProductId, TimeSpan RemainingTime)
{
    public bool IsExpired => RemainingTime <= TimeSpan.Zero;
}
