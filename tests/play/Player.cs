namespace Lexiglade.Play;

/// <summary>One device of a script, with its own store, runs and connection to the server.</summary>
public sealed class Player
{
    internal Player(string name, HeadlessHost host, ScriptedServers servers)
    {
        (Name, Host, Events, Net, Clicks) = (name, host, new EventRecorder(host), new ScriptedNet(host, servers), new ClickWatch(host));
        PowerCut = new PowerCut(host);
        ConsentCommands.AgreeAtEachStart(host);
    }

    public string Name { get; internal set; }
    public HeadlessHost Host { get; }
    public EventRecorder Events { get; }
    public ScriptedNet Net { get; }
    public ClickWatch Clicks { get; }

    internal FullDisk? FullDisk { get; set; }
    internal PowerCut PowerCut { get; }

    /// <summary>The sounds of earlier runs that no command has printed yet.</summary>
    internal List<string> EarlierSounds { get; } = [];
}
