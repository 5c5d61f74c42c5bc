/*
 * Explains a failed connection, sign-in or ad, and offers another try where that makes sense.
 * OnWillEnter turns the parameter into a type, which then chooses the message, the button's label
 * and what OnAction does. For a sign-in the button logs in again and the popup closes with that
 * outcome; otherwise it just closes with true.
 */
using System.Globalization;
using Lexiglade.Accounts;
using Tessel;

namespace Lexiglade.Shell;

/// <summary>Tells the player that something could not be reached. Closes with true, or with the outcome of another sign-in.</summary>
public sealed class SyncNetworkPopup : NoticePopup
{
    private TRYAGAIN_TYPE type;

    /// <summary>The popup's parameter. The sign-ins FACEBOOK and APPLE have the same numbers, and can be passed instead.</summary>
    public enum TRYAGAIN_TYPE { INTERNET, FB, APPLE, AD }

    /// <summary>
    /// The size tags below are written for 38, and the base scales the text by 28 / 38. The tag of
    /// 35 thus appears at about 25.8.
    /// </summary>
    protected override float WrittenSize => 38;

    /// <summary>
    /// Null for a number without a message of its own.
    /// </summary>
    private (string Title, string Icon, string Text)? Message => type switch
    {
        TRYAGAIN_TYPE.INTERNET => ("Offline", "wifi_off", "<size=38>Please check\n your internet connection\n and try again.</size>"),
        TRYAGAIN_TYPE.FB => ("Sign in", "key", "<size=38>Failed to sign in.\nPlease check your internet\nconnection and try again."),
        TRYAGAIN_TYPE.APPLE => ("Sign in", "device",
            "<size=35>Failed to sign in.\nPlease check your internet\nconnection or latest version of iOS\nand try again."),
        TRYAGAIN_TYPE.AD => ("No video", "video", "<size=38>The ad is currently unavailable.\nCould you try again in a minute?</size>"),
        _ => null,
    };

    private bool IsAboutSignIn => type is TRYAGAIN_TYPE.FB or TRYAGAIN_TYPE.APPLE;

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<SyncNetworkPopup>();
        popup.Build("OK", popup.OnAction);
    }

    public override void OnWillEnter(object? param)
    {
        // Accepts either enum or a plain number. Null converts to 0, which is INTERNET, and text
        // that is no number throws.
        type = (TRYAGAIN_TYPE)Convert.ToInt32(param, CultureInfo.InvariantCulture);
        (Button.Label.Value, Button.IsPressedByEnter) = IsAboutSignIn ? ("Try again", false) : ("OK", true);
        // Without a message only the picture is hidden: title and text stay as they were.
        if (Message is var (title, icon, text))
            Tell(title, icon, text);
        else
            ShowSymbol(null);
    }

    public void OnClickConnectFacebook() => SignIn(LoginBridge.TYPE.FACEBOOK);
    public void OnClickConnectApple() => SignIn(LoginBridge.TYPE.APPLE);
    /// <summary>
    /// Also used by the cross of a failed sign-in, so true does not prove that the player is signed
    /// in.
    /// </summary>
    public void OnClickClose() => Answer(true);

    protected override void OnClose() => OnClickClose();

    private void OnAction()
    {
        if (type == TRYAGAIN_TYPE.FB)
            OnClickConnectFacebook();
        else if (type == TRYAGAIN_TYPE.APPLE)
            OnClickConnectApple();
        else
            OnClickClose();
    }

    private void SignIn(LoginBridge.TYPE network)
    {
        TZLSound.Play("btn");
        // The popup stays open until the login calls back.
        DataSyncManager.Instance.Login(network, isInit: false, isSignedIn => Hide(isSignedIn));
    }
}
