using Lexiglade.Device;

namespace Q7RPlatform.Cmp;

/// <summary>Tells the audience network how it may process the player's data. The device only notes the call.</summary>
public static class AdSettings
{
    public const string Service = "audience";

    public static void SetDataProcessingOptions(string[] options) => Note($"[{string.Join(',', options)}]");

    public static void SetDataProcessingOptions(string[] options, int country, int state) =>
        Note(FormattableString.Invariant($"[{string.Join(',', options)}] {country} {state}"));

    private static void Note(string arguments) => Calls.Note(Service, $"setDataProcessingOptions {arguments}");
}
