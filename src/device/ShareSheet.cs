namespace Lexiglade.Device;

/// <summary>Stands in for the phone's share sheet. The desktop has no one to share with, so it closes as cancelled.</summary>
public static class ShareSheet
{
    public sealed record Offer(string Title, string Message, string? ImageFile = null);

    private sealed class State
    {
        public Offer? Last;
    }

    public static Offer? Last => Run.State<State>().Last;

    public static void Show(Offer offer, INativeListener? listener = null)
    {
        Run.State<State>().Last = offer;
        Answer.Later(() => listener?.showShareClosed(isCanceled: true));
    }
}
