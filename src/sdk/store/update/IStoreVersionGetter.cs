using Q7RModule.Utility;

namespace Lexiglade.Store;

/// <summary>Returns a version of the app, such as the newest one in the store.</summary>
public interface IStoreVersionGetter
{
    Task<Q7RVersion> Get(CancellationToken cancellationToken);
}
