using Lexiglade.Device;
using Lexiglade.Server;

namespace Lexiglade.Play;

/// <summary>The real back end of a script's players, on their clock; one for each address that they use. It outlives their runs.</summary>
internal sealed class ScriptedServers : IDisposable
{
    private const int FramesPerTick = 60, PasswordRounds = 10;

    private readonly Dictionary<string, Backend> backends = [];
    private readonly TimeProvider time;
    private readonly string? homeFolder;
    private int frames;

    public ScriptedServers(HeadlessHost first, string? homeFolder)
    {
        (time, this.homeFolder) = (first.Time, homeFolder);
        first.TimePassed += Step;
    }

    /// <summary>Off for a test that measures the main thread, on which these servers work.</summary>
    public bool AreTicked { get; set; } = true;

    public Backend At(string address)
    {
        if (backends.TryGetValue(address, out var known))
            return known;

        return backends[address] = new Backend(new BackendSetup
        {
            Folder = address == ServerAddress.Home ? homeFolder : null,
            IsHome = address == ServerAddress.Home,
            Time = time,
            PasswordRounds = PasswordRounds,
            Warn = text => Log.Warning(text),
            Fault = error => Log.Error($"The server failed: {error}"),
        });
    }

    public void Dispose()
    {
        foreach (var backend in backends.Values)
            backend.Dispose();

        backends.Clear();
    }

    private void Step()
    {
        if (!AreTicked || ++frames % FramesPerTick != 0)
            return;

        foreach (var backend in backends.Values)
            backend.Tick();
    }
}
