/*
 * Folds key and text events into state to poll for one frame. BeginFrame drops what lasted a
 * frame, Take then applies each event, and the queries combine the held, changed and used sets.
 */
namespace Lexiglade.Engine;

/// <summary>The keys and the typed text as this frame sees them.</summary>
internal sealed class KeyboardState
{
    private readonly HashSet<Key> held = [];
    private readonly HashSet<Key> changed = [];
    private readonly HashSet<Key> used = [];

    public string Typed { get; private set; } = "";
    public KeyModifiers Modifiers { get; private set; }
    public bool BackIsDown => held.Contains(Key.Escape);

    public bool HasChanged(Key key) => changed.Contains(key);
    public bool IsHeld(Key key) => held.Contains(key) && !used.Contains(key);
    public bool WentDown(Key key) => HasChanged(key) && IsHeld(key);
    public bool WentUp(Key key) => HasChanged(key) && !held.Contains(key) && !used.Contains(key);

    /// <summary>
    /// Only the first call for a press returns true. From then on the key reads as neither held nor
    /// gone up.
    /// </summary>
    public bool Use(Key key) => WentDown(key) && used.Add(key);

    public void BeginFrame()
    {
        changed.Clear();
        // A mark goes only once its key is up, so a used key stays hidden through the frame of its
        // release.
        used.IntersectWith(held);
        Typed = "";
    }

    public void Take(in InputEvent happened)
    {
        var key = happened.Stroke.Key;
        switch (happened.Kind)
        {
            // The guard itself adds the key, so a second down without an up changes nothing.
            case InputEvent.Kinds.KeyDown when !happened.Stroke.IsRepeat && held.Add(key):
                Modifiers = happened.Stroke.Modifiers;
                changed.Add(key);
                break;
            case InputEvent.Kinds.KeyUp when held.Remove(key):
                changed.Add(key);
                break;
            case InputEvent.Kinds.Text:
                Typed += happened.Text;
                break;
            case InputEvent.Kinds.LetGo:
                // Must come before the clear, which would leave no keys to report as gone up.
                changed.UnionWith(held);
                held.Clear();
                break;
        }
    }
}
