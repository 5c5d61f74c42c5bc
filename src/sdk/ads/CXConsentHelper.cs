namespace Q7RModule.CXConsent;

/// <summary>The consent flow. Nothing asks for a consent so far, so it is done at once and has no options to show.</summary>
public static class CXConsentHelper
{
    public static void Begin(Action onComplete) => onComplete();

    public static void ShowOptOutAdsSetting() { }
}
