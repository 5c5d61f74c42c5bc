namespace Q7RPlatform.Transferra;

// Requests and replies of the cloud-save service. A map leads from a data set's key to its JSON text. The cloud's copy gets
// the stamp of the upload, or one that an older server makes.

public sealed record LoadDataIfNotEqualParam(string deviceId, string lastUpdatedAt, int keyCounts);

public sealed record LoadDataIfNotEqualResult(
    string? result, string? reason, bool isEqual, string? lastUpdatedAt, Dictionary<string, string>? serverData);

/// <param name="replaced">The stamp of the copy that this upload may replace. Null for any copy.</param>
public sealed record ReplaceDataIfNotEqualParam(
    string deviceId, string? lastUpdatedAt, Dictionary<string, string> clientData, string? stamp = null, string? replaced = null);

public sealed record ReplaceDataIfNotEqualResult(string? result, string? reason, string? lastUpdatedAt);

public sealed record UpdateDataParam(string deviceId, Dictionary<string, string> maps, string? stamp = null);

public sealed record UpdateDataResult(string? result, string? reason, string? lastUpdatedAt);

public sealed record UpdateDeviceIdParam(string deviceId);

public sealed record UpdateDeviceIdResult(string? result, string? reason);
