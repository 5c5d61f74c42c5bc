using Lexiglade.Events;
using Q7RModule.ConfigurationSystem;

namespace Lexiglade.Play;

/// <summary>Turns on the levels of the seasonal events, which the game ships without.</summary>
internal static class SeasonCommands
{
    public static void Season(Script script, Words words)
    {
        string type = words.Word();
        if (type is not (nameof(EVENT_PLAY_TYPE.SEQUENCE) or nameof(EVENT_PLAY_TYPE.DAILY)))
            throw new ScriptError($"a season is played in SEQUENCE or DAILY, not '{type}'");

        script.Host.BeforeStart += () => Configuration.Set(EventManager.PlayTypeSetting, type);
    }
}
