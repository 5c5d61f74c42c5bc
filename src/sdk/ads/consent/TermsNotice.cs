/*
 * Chooses the wording of the alert by language in a single switch and keeps no state. The link
 * names come in a fixed order, the terms first and the privacy policy second, and
 * CXConsentBehaviour pairs them with its addresses by position, so a swapped pair would open the
 * wrong page. Each link name also stands letter for letter in its message; keep the two alike when
 * changing a text.
 */
using Q7RModule.Localization;

namespace Q7RModule.CXConsent;

/// <summary>The words of the alert that asks for the terms: its message, and the names of its two links.</summary>
internal static class TermsNotice
{
    /// <summary>
    /// English has no arm of its own: it takes the last one, like any language not listed.
    /// BeginWithSystemAlert asks for it when the fonts cannot write the message.
    /// </summary>
    public static (string Message, string[] LinkTexts) In(DeviceLanguage language) => language switch
    {
        DeviceLanguage.French => (
            "En appuyant sur \"OK\", vous confirmez que vous acceptez nos Conditions d'utilisation et que vous avez pris connaissance "
            + "de notre Politique de confidentialité.",
            ["Conditions d'utilisation", "Politique de confidentialité"]),
        DeviceLanguage.German => (
            "Durch Tippen auf \"OK\" bestätigen Sie, dass Sie unseren Nutzungsbedingungen zustimmen und unsere Datenschutzrichtlinie "
            + "zur Kenntnis genommen haben.",
            ["Nutzungsbedingungen", "Datenschutzrichtlinie"]),
        DeviceLanguage.Japanese => (
            "「OK」をタップすることで、利用規約に同意し、プライバシーポリシーを確認したことになります。",
            ["利用規約", "プライバシーポリシー"]),
        DeviceLanguage.Korean => (
            "\"OK\" 버튼을 누르시면 당사의 이용약관과 개인정보 처리방침에 대해 읽고 확인한 것으로 간주합니다.",
            ["이용약관", "개인정보 처리방침"]),
        DeviceLanguage.Portuguese => (
            "Ao tocar em \"OK\", você confirma que concorda com nossos Termos de Serviço e reconhece nossa Política de Privacidade.",
            ["Termos de Serviço", "Política de Privacidade"]),
        DeviceLanguage.Spanish => (
            "Al tocar \"OK\", confirma que está de acuerdo con nuestros Términos de Servicio y reconoce nuestra Política de Privacidad.",
            ["Términos de Servicio", "Política de Privacidad"]),
        _ => (
            "By tapping \"OK,\" you confirm that you agree to our Terms of Service and acknowledge our Privacy Policy.",
            ["Terms of Service", "Privacy Policy"]),
    };
}
