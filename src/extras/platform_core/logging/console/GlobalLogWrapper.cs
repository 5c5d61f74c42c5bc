namespace Q7RModule.Utility;

/// <summary>The texts that <see cref="StringExtension.WrapLog"/> puts before and after a line.</summary>
public static class GlobalLogWrapper
{
    private sealed class State
    {
        public string? Prefix, Postfix;
    }

    public static string? Prefix { get => Run.State<State>().Prefix; set => Run.State<State>().Prefix = value; }
    public static string? Postfix { get => Run.State<State>().Postfix; set => Run.State<State>().Postfix = value; }

    public static void Reset() => Prefix = Postfix = null;
}
