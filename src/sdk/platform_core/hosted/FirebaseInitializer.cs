namespace Q7RPlatform;

/// <summary>
/// Stands in for the start of the hosted services: their check has ended and they are not available, so work for them is dropped.
/// </summary>
public static class FirebaseInitializer
{
    private sealed class State
    {
        public bool IsAvailable;
    }

    public static bool FinishedCheckFirebase => true;
    public static bool CheckAndFixedFirebase { get => Own.IsAvailable; internal set => Own.IsAvailable = value; }
    public static string FirebaseDeviceToken => "";

    private static State Own => Run.State<State>();

    public static void InvokeWithInitSafety(Action? action) => SafeInvoke(action);
    public static void SetUserPropertyWithInitSafety(string key, string? value) { }

    public static void SafeInvoke(Action? action)
    {
        if (CheckAndFixedFirebase)
            action?.Invoke();
    }
}
