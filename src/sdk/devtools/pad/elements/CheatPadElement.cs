namespace Lexiglade.Devtools;

/// <summary>A control of the pad, which may keep its value from run to run.</summary>
public abstract class CheatPadElement : Component
{
    /// <summary>Its entry among the preferences; without one nothing is kept.</summary>
    public string key { get; set; } = "";

    public abstract bool Interactable { get; set; }

    protected bool HasKey => !string.IsNullOrEmpty(key);
    protected bool IsStored => HasKey && Preferences.Has(key);

    public virtual void Load() { }
    public virtual void Save() { }

    protected override void OnCreated() => Load();
}
