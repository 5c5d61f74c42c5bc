namespace Lexiglade.Server;

/// <summary>A group of routes with its own tables. All methods run under the back end's lock, in a transaction.</summary>
public abstract class Service(Backend backend)
{
    /// <summary>Statements that create the missing tables. They run whenever the server opens its data.</summary>
    public virtual string Tables => "";

    /// <summary>Columns that were added to a table of <see cref="Tables"/> later, which older data files lack.</summary>
    /// <remarks>Write the column as in CREATE TABLE: "made INTEGER". A column that is NOT NULL needs a default.</remarks>
    public virtual IReadOnlyList<(string Table, string Column)> NewColumns => [];

    public abstract IEnumerable<Route> Routes { get; }

    public virtual IEnumerable<OperatorCommand> Commands => [];

    protected Backend Backend => backend;
    protected Database Data => backend.Data;
    protected Settings Settings => backend.Settings;
    protected DateTimeOffset Now => backend.Setup.Time.GetUtcNow();

    /// <summary>Adapts the stored rows to the settings. Called before the first request, and after the settings have changed.</summary>
    public virtual void ApplySettings() { }

    /// <summary>Deletes all data of an account.</summary>
    public virtual void Erase(string userId) { }

    /// <summary>Whether this service stores something for an abandoned account that must not be lost.</summary>
    public virtual bool IsUsed(string userId) => false;

    /// <summary>How many bytes this service stores for an account or a hosted user. See <see cref="Backend.CheckRoom"/>.</summary>
    public virtual long BytesOf(string owner) => 0;

    /// <summary>Called about once a second. Inside a player's game, called only after a command of the operator.</summary>
    public virtual void Tick() { }
}
