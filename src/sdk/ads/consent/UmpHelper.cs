namespace Q7RPlatform.Ump;

/// <summary>The consent form. None is installed so far, so its listeners only wait.</summary>
public static class UmpHelper
{
    private sealed class State
    {
        public Action<UmpResult>? OnChangeConsent;
    }

    public static Action<UmpResult>? OnChangeConsent
    {
        get => Run.State<State>().OnChangeConsent;
        set => Run.State<State>().OnChangeConsent = value;
    }
}
