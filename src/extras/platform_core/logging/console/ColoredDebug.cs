/// <summary>Writes lines to the console for developers, each after a separator line if they wish. Colours have no effect.</summary>
public static class ColoredDebug
{
    private const string EnablePrefixKey = "ColoredDebug_EnablePrefix";
    private const string PrefixKey = "ColoredDebug_Prefix";

    /// <summary>
    /// Stored as 1 or 0. A missing key reads as 0, so the separator is off until it is turned on.
    /// </summary>
    public static bool EnablePrefix
    {
        get => Preferences.Get(EnablePrefixKey, 0) == 1;
        set => Preferences.Set(EnablePrefixKey, value ? 1 : 0);
    }

    public static string Prefix { get => Preferences.Get(PrefixKey, "#####################"); set => Preferences.Set(PrefixKey, value); }

    /// <summary>
    /// The colour is converted before anything is written, so an undefined one throws and leaves no
    /// line, not even the separator.
    /// </summary>
    public static void Log(string message, DebugColor color) => Log(message, GetHtmlColorCode(color));

    public static void Log(string message, string colorCode)
    {
        if (EnablePrefix)
            LogInternal(Prefix, colorCode);

        LogInternal(message, colorCode);
    }

    /// <summary>
    /// Drops the colour code. The logger needs its longer name here, because plain Log would mean
    /// this class's own method.
    /// </summary>
    public static void LogInternal(string message, string colorCode) => Lexiglade.Engine.Log.Info(message);

    /// <summary>
    /// Six hexadecimal digits for red, green and blue, without a leading #.
    /// </summary>
    public static string GetHtmlColorCode(DebugColor color) => color switch
    {
        DebugColor.Cyan => "00FFFF",
        DebugColor.Lime => "00FF22",
        DebugColor.Yellow => "FFFF00",
        DebugColor.White => "FFFFFF",
        DebugColor.Orange => "FAD656",
        DebugColor.Purple => "C99BFF",
        DebugColor.Red => "D77265",
        _ => throw new ArgumentOutOfRangeException(nameof(color), color, null),
    };
}
