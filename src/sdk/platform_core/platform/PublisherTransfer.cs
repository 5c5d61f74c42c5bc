namespace Q7RPlatform.Core;

/// <summary>Withdraws the player's consents if the game has a new publisher, because they were given to the old one.</summary>
public static class PublisherTransfer
{
    public const string BEFORE_PUBLISHER_KEY = "publishertransfer_before_publisher_key";

    /// <summary>Older versions stored no publisher. For them, only this publisher counts as a new one.</summary>
    public const string DesignatedPublisher = "thornquill";

    public enum PublisherTransferState { NotInitialized, NotInitializedDesignated, PublisherMatched, PublisherNotMatched }

    public static void Init()
    {
        var state = GetTransferState(out string current);

        // A configuration that could not be read is no change of publisher.
        if (string.IsNullOrWhiteSpace(current))
            return;

        Debugger.Verbose($"PublisherTransfer. state:{state}");
        if (state == PublisherTransferState.PublisherMatched)
            return;

        // Store the new publisher last. If the game is killed before that, the next start withdraws the consents again.
        if (state != PublisherTransferState.NotInitialized)
            DeleteConsent();

        SavedPreference.Set(BEFORE_PUBLISHER_KEY, current);
    }

    private static PublisherTransferState GetTransferState(out string current)
    {
        current = PlatformContext.ConfigurationTable.pubid ?? "";
        string before = Preferences.Get(BEFORE_PUBLISHER_KEY, "");
        if (!string.IsNullOrWhiteSpace(before))
            return before == current ? PublisherTransferState.PublisherMatched : PublisherTransferState.PublisherNotMatched;

        return current.Equals(DesignatedPublisher, StringComparison.OrdinalIgnoreCase)
            ? PublisherTransferState.NotInitializedDesignated
            : PublisherTransferState.NotInitialized;
    }

    private static void DeleteConsent()
    {
        Debugger.Info("PublisherTransfer.DeleteConsent");

        foreach (string key in Enum.GetNames<Platform.CONSENT_DEPRECATED>())
            Preferences.Delete(key);

        Platform.SetConsentAgree(Platform.CONSENT.TOS_Agreed, false);
        Platform.SetConsentAgree(Platform.CONSENT.Targeting_Ads_Agreed, false);
    }
}
