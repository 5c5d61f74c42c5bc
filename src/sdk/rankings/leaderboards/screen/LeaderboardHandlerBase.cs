namespace Q7RPlatform.Tallyboard.Template;

/// <summary>Shows one list of a leaderboard screen at a time.</summary>
public abstract class LeaderboardHandlerBase : Component
{
    public virtual void Activate() => Owner.Active = true;

    public virtual void Deactivate()
    {
        Abandon();
        Owner.Active = false;
    }

    public virtual void Redraw(Group group, SubGroup subGroup) { }

    /// <summary>Stops the load. The rows stay.</summary>
    public abstract void Abandon();
}
