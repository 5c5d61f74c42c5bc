namespace Lexiglade.Device;

/// <summary>Stands in for the store's update service: it tells the newest build, and an update is a visit to the store's page.</summary>
public sealed class InAppUpdate
{
    /// <param name="Error">None when the service has answered.</param>
    public sealed record Info(int AvailableVersionCode, string? Error = null);

    /// <param name="Immediate">The player cannot play on while it installs.</param>
    public sealed record Options(bool Immediate, bool AllowAssetPackDeletion = false);

    private readonly StoreMode mode = PracticeStore.Mode;

    public async Task<Info> GetInfo(CancellationToken cancellation)
    {
        await Wait.NextFrame.AsTask(cancellation);
        return mode.Trouble == StoreTrouble.Down ? new Info(0, "ErrorApiNotAvailable") : new Info(PracticeStore.NewestBuild);
    }

    /// <summary>Ends when the player has closed the page.</summary>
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
