using Lexiglade.Device;

namespace Q7RModule.CXConsent;

/// <summary>Opens the page of a clicked link, for the texts on this object and below it.</summary>
public sealed class InkwellTextLinker : Component, IClickHandler
{
    private Text[] texts = [];

    /// <summary>False beside the links, so that the click reaches the row below the text.</summary>
    bool IClickHandler.TakesClick => LinkAt(Input.PointerPosition) != null;

    public void OnClick(PointerEvent pointer)
    {
        if (LinkAt(pointer.Position) is not { } id)
            return;

        var setting = CXConsentBehaviour.Instance.Setting;
        Debugger.Assert(setting != null, "InkwellTextLinker.OnPointerClick setting is null");
        Links.Open(id switch
        {
            "TOS" => setting?.termsOfServiceURL,
            "PrivacyPolicy" => setting?.privacyPolicyURL,
            "Ads" => setting?.advertisingPartnersURL,
            "TOS_KR" => setting?.termsOfServiceKRURL,
            "PrivacyPolicy_KR" => setting?.privacyPolicyKRURL,
            _ => throw new ArgumentOutOfRangeException(nameof(pointer), id, "No address belongs to this link."),
        } ?? "");
    }

    protected override void OnCreated()
    {
        texts = [.. Owner.GetAllBelow<Text>()];
        Debugger.Assert(texts.Length > 0, "InkwellTextLinker.OnPointerClick texts.Any() is false");
        Array.ForEach(texts, text => text.TakesPointer = true);
    }

    private string? LinkAt(Vector2 screen)
    {
        foreach (var text in texts)
        {
            if (text.LinkAt(View.ScreenToWorld(screen)) is { } id)
                return id;
        }

        return null;
    }
}
