namespace Lexiglade.Device;

/// <summary>Stands in for the store's update service. It knows the newest build, and an update opens the store's page.</summary>
public sealed class InAppUpdate
{
    /// <param name="Error">Null if there was no error.</param>
    public sealed record Info(int AvailableVersionCode, string? Error = null);

    /// <param name="Immediate">Whether the player must wait while the update is installed.</param>
    public sealed record Options(bool Immediate, bool AllowAssetPackDeletion = false);

    private readonly StoreMode mode = PracticeStore.Mode;

    public async Task<Info> GetInfo(CancellationToken cancellation)
    {
        await Wait.NextFrame.AsTask(cancellation);
        return mode.Trouble == StoreTrouble.Down ? new Info(0, "ErrorApiNotAvailable") : new Info(PracticeStore.NewestBuild);
    }

    /// <summary>Opens the store's page. The task ends when the player has closed it.</summary>
    public Task Start(Info info, Options options)
    {
        if (mode.Trouble == StoreTrouble.Down)
            throw new IOException("The practice store is closed.");

        Calls.Note(OnlineServices.Service, $"update to {info.AvailableVersionCode}, {(options.Immediate ? "immediate" : "flexible")}");
        var closed = new TaskCompletionSource();
        StorePage.Show(closed.SetResult);
        return closed.Task;
    }
}
