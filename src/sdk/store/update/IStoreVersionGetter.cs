using Q7RModule.Utility;

namespace Lexiglade.Store;

/// <summary>Knows one version of the app.</summary>
public interface IStoreVersionGetter
{
    Task<Q7RVersion> Get(CancellationToken cancellationToken);
}
