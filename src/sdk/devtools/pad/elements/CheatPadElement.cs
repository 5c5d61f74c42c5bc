namespace Lexiglade.Devtools;

/// <summary>A control of the pad, which can store its value for later runs.</summary>
public abstract class CheatPadElement : Component
{
    /// <summary>The preference that stores the value. If empty, nothing is stored.</summary>
    public string key { get; set; } = "";

    public abstract bool Interactable { get; set; }

    protected bool HasKey => !string.IsNullOrEmpty(key);
    protected bool IsStored => HasKey && Preferences.Has(key);

    public virtual void Load() { }
    public virtual void Save() { }

    protected override void OnCreated() => Load();
}
