/*
 * Signs in with the name and id that the device's sign-in returns, and keeps them in a
 * BridgeRecord for later runs. Login answers from the stored Info if there is one; otherwise it
 * shows the sign-in, and OnSignIn stores the result and passes it on.
 */
using Lexiglade.Device;

namespace Lexiglade.Accounts;

/// <summary>Signs in through the device's own sign-in, without the social kit.</summary>
[SendInterface(typeof(LoginBridge))]
public sealed class GoogleLoginBridge : LoginBridge
{
    public const string InfoKey = "GO_LB_INFO";

    /// <summary>
    /// InfoKey differs from the key of FacebookLoginBridge, so the two stored sign-ins do not
    /// overwrite each other.
    /// </summary>
    private readonly BridgeRecord<LoginInfo> record = new(InfoKey, nameof(GoogleLoginBridge));

    /// <summary>Only <c>email</c> and <c>id</c> are ever filled, with the name and the id of the sign-in.</summary>
    public sealed record LoginInfo(string? email, string? id, string? idToken = "", string? serverAuthCode = "", string? displayName = "");

    public override string BridgeName { get; protected set; } = "GOOGLE";
    public override bool IsReady => true;
    public override bool IsCurrentPlatformSupported => true;
    public override TYPE Type => TYPE.GOOGLE;
    public LoginInfo? Info { get => record.Value; set => record.Value = value; }

    public override string? UniqueId
    {
        get
        {
            if (Info == null)
                Debugger.Log("GoogleLoginBridge's Info is null !!");

            return Info?.id;
        }
    }

    public override void Login(Action<bool>? callback)
    {
        Debugger.Assert(callback != null, "callback is null");
        WasCancelled = false;
        if (Info != null)
            callback?.Invoke(true);
        else
            SignIn.Show(OrrinHelper.SessionKey, result => OnSignIn(result, callback));
    }

    public override void Logout()
    {
        Debugger.Log("GoogleLoginBridge :: Logout !!");
        // The stored Info must go too, or the next Login would succeed without showing the
        // sign-in.
        Reset();
        SignIn.SignOut();
    }

    public override void Reset() => record.Reset();

    private void OnSignIn(SignInResult result, Action<bool>? loginCallback)
    {
        // WasCancelled and Info are set before the callback runs, so it can already read them and
        // UniqueId. Without a Who nothing is stored and the callback gets false.
        WasCancelled = result.Cancelled;
        if (result.Who is { } who)
            Info = new LoginInfo(who.Name, who.Id);

        loginCallback?.Invoke(result.Who != null);
    }
}
