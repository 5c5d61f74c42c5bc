namespace Lexiglade.Net;

/// <summary>How a request ended. Every failure has a text; one with neither flag came from a reply that could not be used.</summary>
public readonly record struct WebRequestError(bool isNetworkError, bool isHttpError, string? text)
{
    public static WebRequestError Network(string text) => new(isNetworkError: true, isHttpError: false, text);
    public static WebRequestError Http(string text) => new(isNetworkError: false, isHttpError: true, text);
    public static WebRequestError Unusable(string text) => new(isNetworkError: false, isHttpError: false, text);
}

/// <summary>The helper's own verdict on a request that it stopped waiting for.</summary>
public enum CustomError { None, Cancel, TimeOut }
