namespace Lexiglade.Puzzle;

/// <summary>Keeps the small objects that screens use, such as letters. Hands out an object that is inactive, or makes a new one.</summary>
/// <remarks>A reused object still has its last parent, place and look, so the caller must set all three.</remarks>
public sealed partial class ObjectPoolManager : Tessel.Singleton<ObjectPoolManager>
{
    private const int MadeAheadPerFrame = 6;

    private readonly Dictionary<string, Template> dicObjects = Objects.ToDictionary(template => template.Name);
    private readonly Dictionary<string, List<SceneObject>> pool = [];

    /// <summary>Takes an object whose template is named after its type, and puts it in front of the parent's other children.</summary>
    public static T Take<T>(SceneObject parent) where T : Component
    {
        var piece = Instance.GetObject<T>(typeof(T).Name) ?? throw new InvalidOperationException($"The pool has no {typeof(T).Name}.");
        piece.Owner.SetParent(parent);
        piece.Owner.BringToFront();
        return piece;
    }

    public SceneObject? NewObject(string name)
    {
        if (!dicObjects.TryGetValue(name, out var template))
        {
            Log.Error($"No has item : {name}");
            return null;
        }

        var made = template.Make(Owner);
        MadeOf(name).Add(made);
        return made;
    }

    public SceneObject? GetObject(string name)
    {
        var taken = MadeOf(name).Find(static each => !each.Active && !each.IsDestroyed) ?? NewObject(name);
        taken?.Active = true;
        return taken;
    }

    public T? GetObject<T>(string name) where T : Component
    {
        if (GetObject(name) is not { } taken)
            return null;

        var component = taken.Get<T>();
        if (component == null)
            Log.Error($"{name} Component is NULL!");

        return component;
    }

    public void Release(SceneObject taken) => taken.Active = false;

    protected override void OnFirstFrame() => StartRoutine(MakeAhead(Stock));

    private List<SceneObject> MadeOf(string name) => pool.TryGetValue(name, out var made) ? made : pool[name] = [];

    /// <summary>Fills the pool up to these counts, a few objects a frame.</summary>
    internal IEnumerator<Wait> MakeAhead((string Name, int Count)[] stock)
    {
        foreach (var (name, count) in stock)
        {
            while (MadeOf(name).Count < count)
            {
                NewObject(name)?.Active = false;
                if (MadeOf(name).Count % MadeAheadPerFrame == 1)
                    yield return Wait.NextFrame;
            }
        }
    }
}
