/*
 * Prints the sign-in state when no words follow, takes one word as the trouble to set, and takes
 * two as a name and a password. Those are typed into the open sheet by ordinary script commands,
 * so the game sees taps and keys. The form is sent at most twice: to create the account and, if
 * the name is taken, to sign in.
 */
using Lexiglade.Device;

namespace Lexiglade.Play;

/// <summary>Fills the sign-in sheet as a player does, and steers what follows it.</summary>
internal static class SignInCommands
{
    /// <summary>Longer than the sheet waits for a silent server.</summary>
    private const double LongestTry = 12;

    public static void Signin(Script script, Words words)
    {
        var mode = script.Host.Outside.Mode<SignInMode>();
        if (!words.Any)
        {
            string who = script.Host.HasStarted && SignIn.Current is { } current ? $"signed in as {current.Name}" : "not signed in";
            script.Print(who, $"mode: {mode.Trouble.ToString().ToLowerInvariant()}");
            return;
        }

        string first = words.Word();
        if (words.Any)
            Fill(script, first, words.Word());
        else if (Enum.TryParse(first, ignoreCase: true, out SignInTrouble trouble) && Enum.IsDefined(trouble))
            mode.Trouble = trouble;
        else
            throw words.Misuse();
    }

    private static void Fill(Script script, string name, string password)
    {
        if (!script.Host.HasStarted || !script.Host.Until(() => Sheets.Top is SignInSheet, 1))
            throw new ScriptError("the sign-in sheet is not open");

        var sheet = (SignInSheet)Sheets.Top!;
        script.Host.Wait(.3);
        foreach (var (field, text) in new[] { ("Name", name), ("Password", password) })
            script.Play($"tap SignInSheet/{field}\nkey ctrl+a\ntype {text}");

        // A pair that the sheet would not accept for a new account goes straight to SignIn. After
        // Create, an outcome other than NameTaken is left for the script to see.
        if (SignInSheet.CanSend(name, password, create: true))
        {
            Try("Create");
            if (!sheet.IsOpen || sheet.Fault != SignInFault.NameTaken)
                return;
        }

        Try("SignIn");

        void Try(string tab)
        {
            script.Play($"tap SignInSheet/Tabs/{tab}\ntap SignInSheet/Go");
            // Returns early once the sheet has closed or is no longer busy.
            script.Host.Until(() => !sheet.IsOpen || !sheet.IsBusy, LongestTry);
        }
    }
}
