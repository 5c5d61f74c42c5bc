using Lexiglade.Accounts;
using Q7RPlatform.Core;

namespace Q7RPlatform.Transferra;

/// <summary>The cloud save. There is no cloud so far: uploads are accepted and go no further than <see cref="UploadRequested"/>.</summary>
public static class TransferraHelper
{
    private sealed class State
    {
        public readonly Multicast<Action<UploadClientDataParam[]>> UploadRequested = new();
    }

    /// <summary>Raised once for each request, with the data sets that it names.</summary>
    public static event Action<UploadClientDataParam[]> UploadRequested
    {
        add => Run.State<State>().UploadRequested.Add(value);
        remove => Run.State<State>().UploadRequested.Remove(value);
    }

    public static bool IsReadyToSync => false;

    public static Task SyncWithInitLoginResult(LoginResult result, LoginBridge.TYPE type) => Task.CompletedTask;

    public static void UploadClientData(UploadClientDataParam set) => UploadClientDatas(set);

    public static void UploadClientDatas(params UploadClientDataParam[] sets) => Run.State<State>().UploadRequested.Handlers?.Invoke(sets);
}
