namespace Lexiglade.Device;

/// <summary>Asks for a name and a password. Stays open until the server accepts them, or the player cancels.</summary>
public sealed class SignInSheet : DeviceSheet
{
    public const int LongestName = 40, ShortestPassword = 8, LongestPassword = 128;

    private readonly string sessionKey;
    private readonly Action<SignedIn?> done;

    internal SignInSheet(string sessionKey, Action<SignedIn?> done) => (this.sessionKey, this.done) = (sessionKey, done);

    public static string WhereKept => ServerAddress.IsHome
        ? "on this computer"
        : $"on {ServerAddress.Host}{(ServerAddress.IsExposed ? ", not encrypted" : "")}";

    /// <summary>True while the server is checking the name and the password.</summary>
    public bool IsBusy { get; private set; }

    public SignInFault Fault { get; private set; }

    public static bool CanSend(string name, string password, bool create) =>
        !string.IsNullOrWhiteSpace(name) && password.Length >= (create ? ShortestPassword : 1);

    /// <param name="create">True to create a new name, and false to sign in with an existing one.</param>
    public void Go(string name, string password, bool create)
    {
        if (IsOpen && !IsBusy && CanSend(name, password, create))
            Try(name.Trim(), password, create).Forget();
    }

    public void ClearFault() => Tell(IsBusy, SignInFault.None);

    public override void Cancel() => Close(() => done(null));

    private async Task Try(string name, string password, bool create)
    {
        Tell(busy: true, SignInFault.None);
        var (id, fault) = await SignInRequest.Send(sessionKey, name, password, create);
        if (id != null)
            Close(() => done(new SignedIn(id, name)));
        else if (IsOpen)
            Tell(busy: false, fault);
    }

    private void Tell(bool busy, SignInFault fault)
    {
        (IsBusy, Fault) = (busy, fault);
        TellChange();
    }
}
