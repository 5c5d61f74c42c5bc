namespace Lexiglade.Net;

/// <summary>How a request ended. A failure always has a text. If it has neither flag, the reply could not be used.</summary>
public readonly record struct WebRequestError(bool isNetworkError, bool isHttpError, string? text)
{
    /// <summary>No reply came, or one that says that the server is busy or out of order: another try may go well.</summary>
    public bool IsOutage { get; private init; }

    /// <summary>How the failure is logged. An outage is no fault of the game's.</summary>
    public LogLevel Level => IsOutage ? LogLevel.Warning : LogLevel.Error;

    public static WebRequestError Network(string text) => new(isNetworkError: true, isHttpError: false, text) { IsOutage = true };

    public static WebRequestError Http(int status, string text) =>
        new(isNetworkError: false, isHttpError: true, text) { IsOutage = status is 429 or >= 500 };

    public static WebRequestError Unusable(string text) => new(isNetworkError: false, isHttpError: false, text);
}

/// <summary>Why <see cref="WebRequestHelper"/> stopped waiting for a request.</summary>
public enum CustomError { None, Cancel, TimeOut }
