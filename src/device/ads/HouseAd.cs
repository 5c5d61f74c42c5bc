namespace Lexiglade.Device;

/// <summary>The network that has served an ad.</summary>
public sealed record AdResponse(string ResponseId, string AdSourceId, string AdapterName);

/// <summary>The events of every ad, in this order: opened, impression, paid, clicked, closed. An ad that fails only raises that.</summary>
public abstract class HouseAd(AdUnit unit)
{
    public event Action? Opened, ImpressionRecorded, Clicked, Closed;
    public event Action<AdValue>? Paid;

    /// <summary>Raised when a banner could not be loaded, or a full-screen ad could not be shown.</summary>
    public event Action<string>? Failed;

    public AdResponse Response { get; protected set; } = HouseAds.NextResponse();
    public bool IsDestroyed { get; private set; }

    protected AdUnit Unit => unit;

    /// <summary>Ends all events of this ad, even those that are already waiting.</summary>
    public virtual void Destroy() => (IsDestroyed, unit.State) = (true, "destroyed");

    public void Click() => Tell(() => Clicked?.Invoke());

    protected void TellOpened() => Tell(() => Opened?.Invoke());
    protected void TellClosed() => Tell(() => Closed?.Invoke());
    protected void TellFailed(string why) => Tell(() => Failed?.Invoke(why));

    protected void CountImpression(string word)
    {
        unit.Shown.Add(word);
        Tell(() => ImpressionRecorded?.Invoke());
        Tell(() => Paid?.Invoke(HouseAds.Mode.Pay));
    }

    protected void Tell(Action news) => Answer.Later(() =>
    {
        if (!IsDestroyed)
            news();
    });
}
