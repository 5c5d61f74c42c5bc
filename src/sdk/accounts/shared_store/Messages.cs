namespace Q7RPlatform.CommonDB;

// Requests and replies of the shared store's service.

/// <summary>The server's copy of a player's values.</summary>
public sealed record Common(
    string? userId,
    Dictionary<string, int>? intDataMap, Dictionary<string, float>? floatDataMap, Dictionary<string, string>? stringDataMap);

/// <summary>Only the values that have changed.</summary>
public sealed record UpdateRequest(
    Dictionary<string, int> intDataMap, Dictionary<string, float> floatDataMap, Dictionary<string, string> stringDataMap);

/// <summary>The device's whole copy.</summary>
public sealed record ReplaceRequest(
    Dictionary<string, int> intDataMap, Dictionary<string, float> floatDataMap, Dictionary<string, string> stringDataMap);

public sealed record CreateResponse(string? result, string? reason, Common? common);

public sealed record ReadResponse(string? result, string? reason, Common? common);

public sealed record UpdateResponse(string? result, string? reason, Common? common);

public sealed record ReplaceResponse(string? result, string? reason, Common? common);
