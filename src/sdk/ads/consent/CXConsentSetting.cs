namespace Q7RModule.CXConsent;

/// <summary>The company whose terms the player agrees to, and the links to those terms.</summary>
public sealed class CXConsentSetting
{
    public string? companyDisplayName { get; set; }
    public string? termsOfServiceURL { get; set; }
    public string? privacyPolicyURL { get; set; }
    public string? advertisingPartnersURL { get; set; }
    public string? emailAddressForCRM { get; set; }
    public string? termsOfServiceKRURL { get; set; }
    public string? privacyPolicyKRURL { get; set; }

    public bool DidFillEverything() => !new[]
    {
        companyDisplayName, termsOfServiceURL, privacyPolicyURL, advertisingPartnersURL, emailAddressForCRM, termsOfServiceKRURL,
        privacyPolicyKRURL,
    }.Any(string.IsNullOrEmpty);

    /// <summary>Puts the company's name where a text has "{0}".</summary>
    internal void NameCompanyIn(Text text) => text.Value = text.Value.Replace("{0}", companyDisplayName, StringComparison.Ordinal);
}
