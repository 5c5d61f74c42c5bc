/*
 * Pairs the running app's version name with its bundle version code, at once and without using the
 * token.
 */
using Q7RModule.Utility;
using Q7RPlatform.Core;

namespace Lexiglade.Store;

/// <summary>Returns the version that is running.</summary>
public class LocalVersionGetter : IStoreVersionGetter
{
    public virtual async Task<Q7RVersion> Get(CancellationToken cancellationToken) =>
        new(Run.Outside.Facts.Version, NativeInterface.GetBundleVersionCode());
}
