using Tessel;

namespace Lexiglade.Puzzle;

/// <summary>The puzzle screen: it plays one level at a time, from its entry to its clear.</summary>
public sealed partial class PlayPage : TZLPageHandler
{
    private sealed class State
    {
        public Action<object>? DataChanged;
    }

    /// <summary>Raised after every clear with { pack, level, mode, first clear }.</summary>
    public static event Action<object> DataChangeCallback
    {
        add => Run.State<State>().DataChanged += value;
        remove => Run.State<State>().DataChanged -= value;
    }

    public static void Layout(SceneObject page) => page.Add<PlayPage>();

    /// <summary>Goes on after a clear.</summary>
    public void Next() => TZLPageManager.Change("MainPage");

    /// <summary>Opens the dictionary, at a word if one is given.</summary>
    public void OpenDictionary(string? word) => TZLPopupManager.Show("DictionaryPopup", this, new object?[] { new List<string>(), word, 0 });
}
