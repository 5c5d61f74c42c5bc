namespace Lexiglade.Device;

/// <summary>A class of the phone's plug-in that guards against long ads. Only records its calls, for tests.</summary>
public sealed class AdPlugIn
{
    private readonly string className;

    private AdPlugIn(string className) => this.className = className;

    private sealed class State
    {
        public readonly Dictionary<string, object[]> LastArguments = [];
    }

    /// <summary>Returns null if the plug-in does not start.</summary>
    public static AdPlugIn? Create(string className) => Phone.PlugInStarts ? new AdPlugIn(className) : null;

    /// <summary>Returns the listener of this type that was last passed to a method.</summary>
    public static T ListenerOf<T>(string method) => Run.State<State>().LastArguments[method].OfType<T>().First();

    public void Call(string method, params object[] arguments)
    {
        Run.State<State>().LastArguments[method] = arguments;
        var written = arguments.Select(each => each is string or long ? FormattableString.Invariant($"{each}") : "listener");
        Calls.Note("ads", $"{className}.{method}({string.Join(", ", written)})");
    }
}
