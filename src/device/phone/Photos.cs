namespace Lexiglade.Device;

/// <summary>Stands in for the phone's camera and album.</summary>
public static class Photos
{
    private sealed class State
    {
        public string? Chosen;
    }

    /// <summary>The file that the player takes or picks. Without one, as on the desktop, they cancel.</summary>
    public static string? Chosen { get => Run.State<State>().Chosen; set => Run.State<State>().Chosen = value; }

    public static void Take(INativeListener listener) => Choose(listener.takePhotoSucceeded, listener.takePhotoCanceled);
    public static void Select(INativeListener listener) => Choose(listener.selectAlbumSucceeded, listener.selectAlbumCanceled);

    private static void Choose(Action<string> succeeded, Action canceled) =>
        Answer.Later(Chosen is { } file ? () => succeeded(file) : canceled);
}
