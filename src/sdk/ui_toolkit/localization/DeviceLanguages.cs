using static Q7RModule.Localization.DeviceLanguage;

namespace Q7RModule.Localization;

/// <summary>Finds the <see cref="DeviceLanguage"/> for the device's locale, or for a name in a string table.</summary>
public static class DeviceLanguages
{
    /// <summary>The language that the device is set to.</summary>
    public static DeviceLanguage Current => OfLocale(Run.Outside.Facts.Locale);

    /// <summary>Finds a language by its exact name or its number. Returns <see cref="Unknown"/> for anything else.</summary>
    public static DeviceLanguage Named(string? name) =>
        Enum.TryParse(name, out DeviceLanguage language) && Enum.IsDefined(language) && !name.Contains(',') ? language : Unknown;

    private static DeviceLanguage OfLocale(string locale)
    {
        string[] parts = locale.ToLowerInvariant().Split('-', '_', '.');
        return parts[0] switch
        {
            "af" => Afrikaans, "ar" => Arabic, "eu" => Basque, "be" => Belarusian, "bg" => Bulgarian, "ca" => Catalan, "cs" => Czech,
            "da" => Danish, "nl" => Dutch, "en" => English, "et" => Estonian, "fo" => Faroese, "fi" => Finnish, "fr" => French,
            "de" => German, "el" => Greek, "he" => Hebrew, "hu" => Hungarian, "is" => Icelandic, "id" => Indonesian, "it" => Italian,
            "ja" => Japanese, "ko" => Korean, "lv" => Latvian, "lt" => Lithuanian, "no" or "nb" or "nn" => Norwegian, "pl" => Polish,
            "pt" => Portuguese, "ro" => Romanian, "ru" => Russian, "sr" or "hr" or "bs" => SerboCroatian, "sk" => Slovak,
            "sl" => Slovenian, "es" => Spanish, "sv" => Swedish, "th" => Thai, "tr" => Turkish, "uk" => Ukrainian,
            "vi" => Vietnamese, "hi" => Hindi,
            "zh" => parts.ElementAtOrDefault(1) switch
            {
                "hans" or "cn" or "sg" => ChineseSimplified,
                "hant" or "tw" or "hk" or "mo" => ChineseTraditional,
                _ => Chinese,
            },
            _ => Unknown,
        };
    }
}
