namespace Q7RModule.CXConsent;

/// <summary>The older form of <see cref="CXConsentHelper"/>. Its methods do nothing and never call back.</summary>
public static class CXConsent
{
    public static void Begin(Action? callback) { }
    public static void ShowOptOutAdsSetting(Action? callback) { }
    public static void BeginATT(Action? callback) { }
}
