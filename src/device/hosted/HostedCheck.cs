namespace Lexiglade.Device;

/// <summary>Checks at the start whether the hosted services can run here. They always can, unless a mode says otherwise.</summary>
public static class HostedCheck
{
    public enum Status { Available, Unavailable }

    public sealed class Modes
    {
        public bool IsDown { get; set; }

        /// <summary>Whether the check itself ends with an error.</summary>
        public bool Fails { get; set; }
    }

    public static async Task<Status> Run()
    {
        await Wait.NextFrame;
        var modes = Engine.Run.Outside.Mode<Modes>();
        if (modes.Fails)
            throw new IOException("The hosted services could not be checked.");

        return modes.IsDown ? Status.Unavailable : Status.Available;
    }
}
