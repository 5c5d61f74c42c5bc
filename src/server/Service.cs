namespace Lexiglade.Server;

/// <summary>A group of routes with its own tables. All of it runs under the back end's lock, inside a transaction.</summary>
public abstract class Service(Backend backend)
{
    /// <summary>Statements that make what is missing of its tables. They run at every opening.</summary>
    public virtual string Tables => "";

    /// <summary>Columns that were added to a table of <see cref="Tables"/> later, which older data files lack.</summary>
    /// <remarks>Write the column as in CREATE TABLE: "made INTEGER". One that may not be null needs a default.</remarks>
    public virtual IReadOnlyList<(string Table, string Column)> NewColumns => [];

    public abstract IEnumerable<Route> Routes { get; }

    public virtual IEnumerable<OperatorCommand> Commands => [];

    protected Backend Backend => backend;
    protected Database Data => backend.Data;
    protected Settings Settings => backend.Settings;
    protected DateTimeOffset Now => backend.Setup.Time.GetUtcNow();

    /// <summary>Brings the stored rows in line with the settings. Called when the server opens and whenever they have changed.</summary>
    public virtual void ApplySettings() { }

    /// <summary>An account is being deleted: nothing of it may stay.</summary>
    public virtual void Erase(string userId) { }

    /// <summary>Whether an account that nobody has come back to has something here that must not be lost.</summary>
    public virtual bool IsUsed(string userId) => false;

    /// <summary>How much it keeps for an account or a hosted user: see <see cref="Backend.CheckRoom"/>.</summary>
    public virtual long BytesOf(string owner) => 0;

    /// <summary>About once a second; inside the game's window, only after a command of the operator.</summary>
    public virtual void Tick() { }
}
