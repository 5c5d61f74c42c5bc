/*
 * Formats each call as one line of text, which starts with a word for the kind of call, and notes
 * it under the Service name.
 */
using System.Globalization;

namespace Lexiglade.Device;

/// <summary>Stands in for the hosted analytics. Its calls are only recorded, in <see cref="Calls"/>.</summary>
public static class HostedAnalytics
{
    public const string Service = "hosted";

    /// <summary>A value is a text or a <c>double</c>.</summary>
    public readonly record struct Parameter(string Name, object Value)
    {
        /// <summary>
        /// The invariant culture keeps a double the same under all regional settings: 0.5 gives
        /// "score=0.5", not "score=0,5".
        /// </summary>
        public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Name}={Value}");
    }

    public static void SetUserId(string id) => Calls.Note(Service, $"user {id}");
    public static void SetUserProperty(string key, string? value) => Calls.Note(Service, $"property {key}={value}");
    public static void SetCollectionEnabled(bool enabled) => Calls.Note(Service, $"collection {(enabled ? "on" : "off")}");
    public static void SetConsent(string kind, bool granted) => Calls.Note(Service, $"consent {kind}={(granted ? "granted" : "denied")}");
    public static void Release() => Calls.Note(Service, "released");

    /// <summary>
    /// An event "win" with the parameter level=3 is noted as "event win level=3", and without
    /// parameters as "event win".
    /// </summary>
    public static void LogEvent(string name, params Parameter[] parameters) =>
        Calls.Note(Service, string.Join(' ', ["event", name, .. parameters.Select(parameter => parameter.ToString())]));
}
