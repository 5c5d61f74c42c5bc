namespace Lexiglade.Device;

/// <summary>Stands in for the phone's share sheet. A desktop has none, so the sheet closes as if the player had cancelled.</summary>
public static class ShareSheet
{
    public sealed record Offer(string Title, string Message, string? ImageFile = null);

    public sealed class Modes
    {
        /// <summary>Whether the sheet closes as if the player had shared.</summary>
        public bool Accepts { get; set; }
    }

    private sealed class State
    {
        public Offer? Last;
    }

    public static Offer? Last => Run.State<State>().Last;

    public static void Show(Offer offer, INativeListener? listener = null) =>
        Show(offer, cancelled => listener?.showShareClosed(cancelled));

    /// <param name="closed">Called with true if the sheet was cancelled.</param>
    public static void Show(Offer offer, Action<bool> closed)
    {
        Run.State<State>().Last = offer;
        Answer.Later(() => closed(!Run.Outside.Mode<Modes>().Accepts));
    }
}
