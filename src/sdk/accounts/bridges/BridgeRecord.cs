using Q7RPlatform.Core;

namespace Lexiglade.Accounts;

/// <summary>A sign-in as its bridge stores it, so that the player stays signed in from run to run.</summary>
internal sealed class BridgeRecord<T>(string key, string bridge) where T : class
{
    /// <summary>Setting null keeps the stored record. <see cref="Reset"/> deletes it.</summary>
    public T? Value
    {
        get => field ??= StoredRecord.Read<T>(key);
        set
        {
            field = value;
            if (value == null)
                return;

            PlayerPrefsUtil.SetObject(key, value);
            Preferences.Save();
        }
    }

    public void Reset()
    {
        Debugger.Log($"{bridge} :: Reset");
        Value = null;
        if (!Preferences.Has(key))
            return;

        Debugger.Log($"Remove {bridge} Info");
        Preferences.Delete(key);
        Preferences.Save();
    }
}
