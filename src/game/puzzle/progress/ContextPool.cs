namespace Lexiglade.Puzzle;

/// <summary>All content nodes that hold progress, in the order in which they were made. Cleared when the content is loaded.</summary>
public static class ContextPool
{
    public static IReadOnlyList<IContextHolder> list => Holders;

    private static List<IContextHolder> Holders => Run.State<State>().Holders;

    public static void Add(IContextHolder one) => Holders.Add(one);

    public static void Reset() => Holders.Clear();

    /// <summary>Runs an action that makes nodes without the player's progress. They are not loaded or saved with the others.</summary>
    public static void Unlisted(Action make)
    {
        int before = Holders.Count;
        try
        {
            make();
        }
        finally
        {
            Holders.RemoveRange(before, Holders.Count - before);
        }
    }

    public static void LoadAllContext()
    {
        Log.Info("LoadAllContext");
        Holders.ForEach(holder => holder.LoadContext());
    }

    public static void SaveAllContext()
    {
        Log.Info("SaveAllContext");
        Holders.ForEach(holder => holder.SaveContext());
    }

    private sealed class State
    {
        public readonly List<IContextHolder> Holders = [];
    }
}
