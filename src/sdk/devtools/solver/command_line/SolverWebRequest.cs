using System.Globalization;
using Lexiglade.Net;
using Q7RPlatform.Core;

namespace Lexiglade.Devtools;

/// <summary>Sends the results of a command-line run to the solver's log.</summary>
public static class SolverWebRequest
{
    /// <summary>Sends one result. The task ends with the request, whether that succeeds or not.</summary>
    public static Task SendLog(ISolverWebRequestParameter parameter)
    {
        if (ServiceAddresses.SolverLog is not { } address)
            return Task.CompletedTask;

        (string Key, object? Value)[] fields =
        [
            ("AppId", PlatformContext.AppID), ("AppVersion", Run.Outside.Facts.Version), ("RunGroup", parameter.RunGroup),
            ("LevelIndex", parameter.LevelIndex), ("ExecutionTime", parameter.ExecutionTime), ("EndResult", parameter.EndResult),
            ("InitialMoveCount", parameter.InitialMoveCount), ("UsedMoveCount", parameter.UsedMoveCount),
            .. (parameter.Values ?? []).Select((value, i) => ($"v{SolverResult.Cell(i + 1)}", (object?)value)),
        ];
        string query = string.Join('&', fields.Select(field => $"{field.Key}={Escaped(field.Value)}"));
        return Request.WaitForRequestGet($"{address}?{query}", null);
    }

    private static string Escaped(object? value) => Uri.EscapeDataString(Convert.ToString(value, CultureInfo.InvariantCulture) ?? "");
}
