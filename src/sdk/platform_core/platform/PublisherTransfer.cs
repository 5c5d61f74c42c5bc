namespace Q7RPlatform.Core;

/// <summary>Withdraws the player's consents when the game has gone to another publisher: they were given to the one before.</summary>
public static class PublisherTransfer
{
    public const string BEFORE_PUBLISHER_KEY = "publishertransfer_before_publisher_key";

    /// <summary>It takes over games whose earlier versions remembered no publisher.</summary>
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

        // The new publisher is remembered last: a kill before that withdraws again, and leaves no consent standing.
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
