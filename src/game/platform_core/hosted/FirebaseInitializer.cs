namespace Q7RPlatform;

/// <summary>
/// Stands in for the start of the hosted services: their check has ended and they are not available, so work for them is dropped.
/// </summary>
public static class FirebaseInitializer
{
    public static bool FinishedCheckFirebase => true;
    public static bool CheckAndFixedFirebase => false;
    public static string FirebaseDeviceToken => "";

    public static void InvokeWithInitSafety(Action? action) => SafeInvoke(action);
    public static void SetUserPropertyWithInitSafety(string key, string? value) { }

    public static void SafeInvoke(Action? action)
    {
        if (CheckAndFixedFirebase)
            action?.Invoke();
    }
}
