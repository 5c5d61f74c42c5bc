namespace Lexiglade.Analytics;

/// <summary>The address for log dumps, and the ids of the game and the player that they come from.</summary>
public interface IAddressData
{
    string? GetURL();
    string GetRepoId();
    string? GetOrrinId();
}
