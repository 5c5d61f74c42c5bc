using Newtonsoft.Json;
using Q7RPlatform.Core;

namespace Lexiglade.Accounts;

/// <summary>Reads the account's records from the preference store, where a damaged one counts as none.</summary>
public static class StoredRecord
{
    public static T? Read<T>(string key) where T : class
    {
        try
        {
            return PlayerPrefsUtil.GetObject<T>(key);
        }
        catch (JsonException)
        {
            // Do not log the exception: its message quotes the damaged text, which may contain a password.
            Debugger.Warning($"The entry {key} is damaged, and counts as missing.");
            return null;
        }
    }
}
