namespace CXCommon;

/// <summary>Opens dialogs that some platforms provide. This one has none, so these methods do nothing.</summary>
public static class Share
{
    public static void SendFeedback() { }
    public static void ShowPrivacyPolicyNotice() { }
}
