namespace Lexiglade.Engine;

/// <summary>Finds and calls the components that handle one kind of pointer event.</summary>
internal static class Handlers<THandler> where THandler : class
{
    /// <summary>Returns the object, or its nearest parent, with a running handler for which <paramref name="willing"/> is true.</summary>
    public static SceneObject? Nearest<T>(SceneObject? from, T news, Func<THandler, T, bool> willing)
    {
        for (var at = from; at != null; at = at.Parent)
        {
            foreach (var component in at.ComponentList)
            {
                if (component.IsRunning && component is THandler handler && willing(handler, news))
                    return at;
            }
        }

        return null;
    }

    /// <summary>Calls all running handlers of one object. If one throws, the error is logged, and the others are still called.</summary>
    public static void Tell<T>(SceneObject? target, T news, Action<THandler, T> tell)
    {
        for (int i = 0; i < target?.ComponentList.Count; i++)
        {
            if (target.ComponentList[i] is { IsRunning: true } and THandler handler)
                Log.Guard(static call => call.tell(call.handler, call.news), (tell, handler, news));
        }
    }
}
