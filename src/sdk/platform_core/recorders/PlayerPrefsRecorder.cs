/*
 * Passes recorder calls on to the shared preference store, while StoredForm picks the form of an
 * entry by the type of the value or default. Get and Set turn exceptions into the default or
 * false; the other methods let them through.
 */
namespace Q7RModule.Recorder;

/// <summary>A recorder over the whole preference store.</summary>
public class PlayerPrefsRecorder : IRecorder
{
    /// <summary>
    /// Pass a default of the type that was written: true is stored as 1, and a bool default turns
    /// it back into true.
    /// </summary>
    public virtual T Get<T>(string key, T defaultValue)
    {
        try
        {
            return HasKey(key) ? StoredForm.Read(key, defaultValue) : defaultValue;
        }
        catch (Exception)
        {
            Debugger.Verbose($"PlayerPrefsRecorder.Get: Invalid Type. {typeof(T).Name}");
            return defaultValue;
        }
    }

    public virtual bool Set<T>(string key, T value)
    {
        try
        {
            StoredForm.Write(key, value);
            return true;
        }
        catch (Exception)
        {
            Debugger.Verbose($"PlayerPrefsRecorder.Set: Invalid Type. {typeof(T).Name}");
            return false;
        }
    }

    public virtual bool HasKey(string key) => Preferences.Has(key);
    public virtual void DeleteKey(string key) => Preferences.Delete(key);
    public virtual void SaveAll() => Preferences.Save();

    /// <summary>Beware: this deletes what every other module has stored, too.</summary>
    public virtual void DeleteAll() => Preferences.DeleteAll();
}
