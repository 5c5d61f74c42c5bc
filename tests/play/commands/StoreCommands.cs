/*
 * Changes the practice store's mode by the first word that fits, or prints the state when there
 * are no words. The mode belongs to the outside world, so it can be set before the game starts.
 */
using System.Globalization;
using Lexiglade.Device;
using Lexiglade.Store;

namespace Lexiglade.Play;

/// <summary>Prints the state of the practice store, and causes what a player cannot.</summary>
internal static class StoreCommands
{
    public static void Store(Script script, Words words)
    {
        // "ok" also clears the price and the newest build. The other words leave what they do not
        // name, so a price set before "down" still holds.
        var mode = script.Host.Outside.Mode<StoreMode>();
        if (!words.Any)
            Print(script, mode);
        else if (words.Take("ok"))
            (mode.Trouble, mode.Price, mode.NewestBuild) = (StoreTrouble.Ok, null, null);
        else if (words.Take("down"))
            mode.Trouble = StoreTrouble.Down;
        else if (words.Take("fail"))
            (mode.Trouble, mode.Refusal) = (StoreTrouble.Fail, words.Any ? Refusal(words.Word()) : StoreMode.UsualRefusal);
        else if (words.Take("pending"))
            mode.Trouble = StoreTrouble.Pending;
        else if (words.Take("silent"))
            mode.Trouble = StoreTrouble.Silent;
        else if (words.Take("price"))
            mode.Price = Price(words);
        else if (words.Take("build"))
            mode.NewestBuild = words.Integer();
        else
            throw words.Misuse();
    }

    private static void Print(Script script, StoreMode mode)
    {
        // The lists below come from the game's own store, so a game that has not started is
        // started first.
        if (!script.Host.HasStarted)
            script.Play("start");

        script.Print(
            $"owned: {Listed(PracticeStore.Owned)}",
            $"unconfirmed: {Listed(PracticeStore.Unconfirmed)}",
            $"mode: {mode.Trouble.ToString().ToLowerInvariant()}");

        static string Listed(IEnumerable<string> ids) => string.Join(", ", ids.DefaultIfEmpty("nothing"));
    }

    /// <summary>
    /// The word must be the exact name of a Reason, case included. A number is refused.
    /// </summary>
    private static string Refusal(string word) =>
        Enum.GetNames<Reason>().Contains(word) ? word : throw new ScriptError($"'{word}' is no reason of the store");

    private static StorePrice Price(Words words)
    {
        string currency = words.Word();
        // "EUR 1.99 1,99 €" gives the amount 1.99 and the text "1,99 €". The text comes last
        // because it may hold spaces, and it must not be missing. The amount takes a point, but no
        // sign or thousands separator.
        return decimal.TryParse(words.Word(), NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out decimal amount) && words.Any
            ? new StorePrice(words.Rest(), amount, currency)
            : throw words.Misuse();
    }
}
