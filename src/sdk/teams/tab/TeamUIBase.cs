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

    /// <summary>It was chosen once more, or what it shows has changed.</summary>
    public virtual void Redraw() { }

    /// <summary>Lets go of its cells, and of what it is loading.</summary>
    public abstract void Abandon();
}
