/*
 * Reads and writes JSON values below one root key of the hosted database.
 * AssetBundleVersionHelper.DownloadVersionAsync gets the server's catalog through GetValueAsync,
 * which needs the check of the hosted services to have finished. Writing instead runs that check
 * itself and signs in anonymously if needed.
 */
using Lexiglade.Device;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Q7RPlatform;

namespace Q7RModule.AssetBundleManager;

/// <summary>The bundles' catalogs in the hosted database.</summary>
[SendInterface(typeof(IDatabase))]
public sealed class FirebaseDatabase : IDatabase
{
    private const string dbRootKey = "storage_metadata";

    public async Task<T?> GetValueAsync<T>(string key, CancellationToken cancellationToken)
    {
        // The default value returned here looks the same to the caller as a missing entry:
        // DownloadVersionAsync turns both into an empty catalog, so no bundle is renewed.
        if (!FirebaseInitializer.FinishedCheckFirebase)
        {
            Log.Error("Firebase is not initialized");
            return default;
        }

        cancellationToken.ThrowIfCancellationRequested();
        // The token ends only the waiting, since the read does not receive it. The value goes
        // through JSON again to become a T.
        if (await HostedDatabase.Read($"{dbRootKey}/{key}").WaitAsync(cancellationToken) is { } value)
            return SerializeHelper.Deserialize<T>(JsonConvert.SerializeObject(value));

        Log.Error("snapshot.Exists == false");
        return default;
    }

    public async Task<bool> SetValueAsyncEditorOnly<T>(string key, T data)
    {
        await InitializeIfNotInitialized();

        // Writing null would delete the stored value.
        if (SerializeHelper.Serialize(data) is not { } json)
            return false;

        try
        {
            // JRaw inserts the text as it stands; a plain string would be stored as one quoted
            // JSON string.
            await HostedDatabase.Set($"{dbRootKey}/{key}", new JRaw(json));
            return true;
        }
        catch (Exception error) when (error is HostedException or OperationCanceledException)
        {
            return false;
        }
    }

    private static async Task<bool> InitializeIfNotInitialized()
    {
        if (FirebaseInitializer.FinishedCheckFirebase || await HostedCheck.Run() != HostedCheck.Status.Available
            || HostedSignIn.UserId != null)
            return true;

        Log.Info("Anonymous login to firebase...");
        try
        {
            await HostedSignIn.SignIn();
            return true;
        }
        catch (OperationCanceledException)
        {
            Log.Error("SignInAnonymouslyAsync was canceled.");
        }
        catch (HostedException error)
        {
            Log.Error($"SignInAnonymouslyAsync encountered an error: {error}");
        }

        return false;
    }
}
