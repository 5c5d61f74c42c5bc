/*
 * Sets trouble on the current player's connection, and runs operator commands on the server behind
 * it. Before such a command runs, the typed words are matched with its usage text, so that a
 * script can write a player's name where an id is wanted. An operator's refusal comes out as a
 * script error.
 */
using Lexiglade.Accounts;
using Lexiglade.Device;
using Lexiglade.Server;
using Q7RPlatform.Core;

namespace Lexiglade.Play;

/// <summary>Commands for several players, for the connection to the server, and for the server's operator.</summary>
internal static class ServerCommands
{
    public static void Net(Script script, Words words)
    {
        // TryParse also accepts bare numbers, so IsDefined turns away a number that names no
        // trouble.
        if (!Enum.TryParse(words.Word(), ignoreCase: true, out NetTrouble trouble) || !Enum.IsDefined(trouble))
            throw words.Misuse();

        double amount = trouble switch
        {
            NetTrouble.Delay => words.Seconds(),
            NetTrouble.Fail => words.Integer() is >= 300 and < 600 and var status ? status : throw words.Misuse(),
            _ => 0,
        };
        script.Player.Net.Set(trouble, words.Any ? words.Word() : "", amount);
    }

    public static void Server(Script script, Words words)
    {
        List<string> said = [words.Word()];
        while (words.Any)
            said.Add(words.Word());

        var server = script.Player.Net.Server;
        try
        {
            // The i-th typed word is held against the i-th word of the usage. Words past its end
            // get null and stay as typed.
            string[] usage = OperatorCommand.Find(server.Commands, said).Usage.Split(' ');
            script.Print(server.Operate([.. said.Select((word, i) => IdOf(script, word, usage.ElementAtOrDefault(i)))]));
        }
        catch (OperatorError error)
        {
            throw new ScriptError(error.Message);
        }
    }

    /// <summary>A player's name stands for the id that the command wants in that place.</summary>
    private static string IdOf(Script script, string word, string? wanted)
    {
        if (wanted is not ("USER" or "VID" or "UID") || script.Players.FirstOrDefault(player => player.Name == word) is not { } named)
            return word;

        string? id = null;
        // These ids are static members, so they are read while the named player's store is in
        // effect. Entering the script's own run follows.
        named.Host.WithStore(() => id = wanted switch
        {
            "USER" => OrrinHelper.UserId,
            "VID" => Profile.VID,
            _ => HostedSignIn.UserId,
        });
        if (script.Host.HasStarted)
            script.Host.Run.Enter();

        return string.IsNullOrEmpty(id) ? throw new ScriptError($"{word} has no {wanted} yet") : id;
    }
}
