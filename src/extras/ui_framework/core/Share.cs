namespace CXCommon;

/// <summary>Two hooks for platforms that have dialogs of their own for these. This one has none.</summary>
public static class Share
{
    public static void SendFeedback() { }
    public static void ShowPrivacyPolicyNotice() { }
}
