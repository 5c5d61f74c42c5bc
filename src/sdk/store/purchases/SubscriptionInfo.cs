namespace Lexiglade.Store;

/// <summary>How a subscription that was bought stands now.</summary>
public sealed record SubscriptionInfo(string ProductId, TimeSpan RemainingTime)
{
    public bool IsExpired => RemainingTime <= TimeSpan.Zero;
}
