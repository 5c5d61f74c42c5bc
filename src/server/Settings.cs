namespace Lexiglade.Server;

/// <summary>What the operator decides, as it stands in settings.json.</summary>
public sealed class Settings
{
    /// <summary>What one address may spend on one route in a minute: see <see cref="Route.Cost"/>.</summary>
    public int Rate { get; set; } = 1200;

    /// <summary>The hosted users who may write what all others read.</summary>
    public List<string> Publishers { get; set; } = [];
}
