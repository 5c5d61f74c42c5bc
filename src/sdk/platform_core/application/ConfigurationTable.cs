namespace Q7RPlatform.Core;

/// <summary>
/// The app's ids and keys for its store and for outside services, as the build's JSON resource names them. Most of them are unused.
/// </summary>
public sealed class ConfigurationTable
{
    public string? appname { get; set; }
    public string? flurrykey { get; set; }
    public string? helpshift_apikey { get; set; }
    public string? admob_appid { get; set; }
    public string? auto_campaign_mgr { get; set; }
    public string? team { get; set; }
    public string? kochava_appid { get; set; }

    /// <summary>The app's id in a store that does not identify apps by <see cref="bundle"/>.</summary>
    public string? storekey { get; set; }

    /// <summary>The publisher's id. If it changes, <see cref="PublisherTransfer"/> withdraws the player's consents.</summary>
    public string? pubid { get; set; }

    public string? helpshift_domain { get; set; }
    public string? googleplaygames_key { get; set; }
    public string? facebook_secret { get; set; }
    public string? fabrickey { get; set; }

    /// <summary>The app's identifier, such as "com.studio.app". The last part is <see cref="PlatformContext.AppID"/>.</summary>
    public string? bundle { get; set; }

    public PlatformContext.StoreType storeType { get; set; }
    public string? facebook_appid { get; set; }
    public string? facebook_clienttoken { get; set; }
    public string? helpshift_appid { get; set; }
    public string? appsflyer_appid { get; set; }
    public string? backtrace_address { get; set; }
    public string? vungle_appid { get; set; }
    public string? appsflyer_sdk_token { get; set; }
    public string? adjust_sdk_token { get; set; }
    public string? airbridge_sdk_token { get; set; }
}
