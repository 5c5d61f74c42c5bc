namespace Lexiglade.Device;

/// <summary>The game's page in the practice store, with its version and the player's rating, which is sent nowhere.</summary>
public sealed class StorePage : DeviceSheet
{
    public const string Scheme = "market:";
    public const int MostStars = 5;

    private Action? closed;

    private StorePage() { }

    /// <summary>Opens the page. If it is already on top, only adds the callback.</summary>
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
