namespace Lexiglade.Store;

/// <summary>Returns the recommended versions.</summary>
public interface IVersionSuggestionsGetter
{
    Task<List<VersionSuggestion>> Get(CancellationToken cancellationToken);
}
