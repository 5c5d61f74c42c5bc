namespace Lexiglade.Analytics;

/// <summary>Where log dumps go, and whose they are.</summary>
public interface IAddressData
{
    string? GetURL();
    string GetRepoId();
    string? GetOrrinId();
}
