namespace Q7RPlatform.Covey.UI;

/// <summary>The base of every view that the team tab switches between.</summary>
public abstract class TeamUIBase : Component
{
    protected static TeamDBController Controller => TeamDBController.Instance;

    public virtual void Deactivate()
    {
        Abandon();
        Owner.Active = false;
    }

    public virtual void Activate() => Owner.Active = true;

    /// <summary>The player has chosen the tab once more.</summary>
    public virtual void Redraw() { }

    /// <summary>The player's record was read anew, and may hold other requests to join.</summary>
    public virtual void ShowMyRequests() { }

    /// <summary>Lets go of its cells, and of what it is loading.</summary>
    public abstract void Abandon();
}
