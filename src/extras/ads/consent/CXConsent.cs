namespace Q7RModule.CXConsent;

/// <summary>The older face of <see cref="CXConsentHelper"/>. It does nothing, and never calls back.</summary>
public static class CXConsent
{
    public static void Begin(Action? callback) { }
    public static void ShowOptOutAdsSetting(Action? callback) { }
    public static void BeginATT(Action? callback) { }
}
