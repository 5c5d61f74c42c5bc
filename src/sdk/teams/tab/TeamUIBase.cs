namespace Q7RPlatform.Covey.UI;

/// <summary>The base class of all views in the team tab.</summary>
public abstract class TeamUIBase : Component
{
    protected static TeamDBController Controller => TeamDBController.Instance;

    public virtual void Deactivate()
    {
        Abandon();
        Owner.Active = false;
    }

    public virtual void Activate() => Owner.Active = true;

    /// <summary>Called when the player clicks the tab that is already open.</summary>
    public virtual void Redraw() { }

    /// <summary>Called when the player's data was read again, which may include other requests to join.</summary>
    public virtual void ShowMyRequests() { }

    /// <summary>Removes the view's rows, and stops loading.</summary>
    public abstract void Abandon();
}
