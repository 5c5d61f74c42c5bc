namespace Lexiglade.Store;

/// <summary>Knows which versions are recommended.</summary>
public interface IVersionSuggestionsGetter
{
    Task<List<VersionSuggestion>> Get(CancellationToken cancellationToken);
}
