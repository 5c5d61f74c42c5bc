namespace Lexiglade.Puzzle;

/// <summary>Keeps every small object that the screens ever made, and hands out one that is switched off before it makes another.</summary>
/// <remarks>An object comes back as it was released: who takes it gives it its parent, its place and its look.</remarks>
public sealed partial class ObjectPoolManager : Tessel.Singleton<ObjectPoolManager>
{
    private const int MadeAheadPerFrame = 6;

    private readonly Dictionary<string, Template> dicObjects = Objects.ToDictionary(template => template.Name);
    private readonly Dictionary<string, List<SceneObject>> pool = [];

    /// <summary>Takes the piece whose template is named after its type, and lays it on top of all that lies in a parent.</summary>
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
