/*
 * Checks that stored dates keep one fixed form, although German writes dates with dots and Thai
 * counts years by the Buddhist calendar.
 */
using System.Globalization;

namespace Lexiglade.Tests.Shell;

public class StoredDateTests
{
    [Theory]
    [InlineData("de-DE")]
    [InlineData("th-TH")]
    public void A_stored_date_is_the_same_in_every_culture(string culture)
    {
        CultureInfo.CurrentCulture = new CultureInfo(culture);
        var date = new DateTime(2024, 8, 5, 14, 3, 9);
        Assert.Equal("08/05/2024 14:03:09", date.ToExactString());
        Assert.True("08/05/2024 14:03:09".TryParseToDateTime(out var read));
        Assert.Equal(date, read);
        // A failed read still sets its result, to the minimum date.
        Assert.False("NONE".TryParseToDateTime(out read));
        Assert.Equal(DateTimeCustomExtension.MinValueString(), read.ToExactString());
    }
}
