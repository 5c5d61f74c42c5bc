namespace Q7RPlatform.Core;

/// <summary>The base of a plain service of which a run has one, made at first use.</summary>
public abstract class Singleton<T> where T : class, new()
{
    public static T Instance => Run.State<T>();
}
