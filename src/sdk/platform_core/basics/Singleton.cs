namespace Q7RPlatform.Core;

/// <summary>Base class of a service that exists once per run. The first use creates it.</summary>
public abstract class Singleton<T> where T : class, new()
{
    public static T Instance => Run.State<T>();
}
