namespace Lexiglade.Device;

/// <summary>The game's page in the practice store: its version, and stars that go nowhere.</summary>
public sealed class StorePage : DeviceSheet
{
    public const string Scheme = "market:";
    public const int MostStars = 5;

    private Action? closed;

    private StorePage() { }

    /// <summary>There is one page, however often it is asked for.</summary>
    public static void Show(Action? closed = null)
    {
        var page = Sheets.Top as StorePage ?? new StorePage();
        page.closed += closed;
        page.Open();
    }

    public void Rate(int stars)
    {
        PracticeStore.Stars = stars;
        TellChange();
    }

    public override void Cancel() => Close(closed);
}
