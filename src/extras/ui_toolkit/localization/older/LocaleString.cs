namespace Q7RModule.Core;

/// <summary>One text in each of the five locales; as a string it is the one of <see cref="Locale.current"/>.</summary>
public sealed class LocaleString
{
    public string EN = "", SE = "", DK = "", NO = "", DE = "";

    public static implicit operator string(LocaleString text) => text.ToString();

    /// <exception cref="ArgumentException">The locale is none of the five names.</exception>
    public void Set(string locale, string value) => Field(locale) = value;

    public void SetAll(string value) => EN = SE = DK = NO = DE = value;

    public override string ToString() => Field(Locale.name);

    private ref string Field(string locale)
    {
        switch (locale)
        {
            case nameof(EN): return ref EN;
            case nameof(SE): return ref SE;
            case nameof(DK): return ref DK;
            case nameof(NO): return ref NO;
            case nameof(DE): return ref DE;
            default: throw new ArgumentException($"There is no locale '{locale}'.", nameof(locale));
        }
    }
}
