namespace Lexiglade.Device;

/// <summary>A class of the phone's plug-in that would watch over ads. It only records its calls; a test answers in its place.</summary>
public sealed class AdPlugIn
{
    private readonly string className;

    private AdPlugIn(string className) => this.className = className;

    private sealed class State
    {
        public readonly Dictionary<string, object[]> LastArguments = [];
    }

    /// <summary>None where the plug-in does not start.</summary>
    public static AdPlugIn? Create(string className) => Phone.PlugInStarts ? new AdPlugIn(className) : null;

    /// <summary>The listener of this type that was last handed to a method.</summary>
    public static T ListenerOf<T>(string method) => Run.State<State>().LastArguments[method].OfType<T>().First();

    public void Call(string method, params object[] arguments)
    {
        Run.State<State>().LastArguments[method] = arguments;
        var written = arguments.Select(each => each is string or long ? FormattableString.Invariant($"{each}") : "listener");
        Calls.Note("ads", $"{className}.{method}({string.Join(", ", written)})");
    }
}
