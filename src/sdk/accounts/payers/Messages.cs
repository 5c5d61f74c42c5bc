using Newtonsoft.Json.Linq;

namespace Q7RPlatform.Kavo;

// Requests and replies of the record of paying players. Only the result "success" is a success.

/// <summary>What one account has bought in one app.</summary>
public sealed record KavoData
{
    public string? userId { get; init; }
    public string? repoId { get; init; }
    public bool isRich { get; init; }
    public int purchaseCount { get; init; }
    public float purchaseSum { get; init; }
    public string? lastPurchaseItem { get; init; }
    public Dictionary<string, JToken>? dataMap { get; init; }
    public DateTime createdAt { get; init; }
    public DateTime updatedAt { get; init; }
    public DateTime lastPurchaseAt { get; init; }
}

public sealed record CreateResponse(string? result, string? reason, KavoData? user);

public sealed record UpdateSocialRequest(string? repoId, string? socialId);

public sealed record UpdateSocialResponse(string? result, string? reason, KavoData? user);

/// <param name="purchaseSum">The price as the catalogue writes it.</param>
public sealed record UpdatePurchaseRequest(string? repoId, string? purchaseItem, string? purchaseSum);

public sealed record UpdatePurchaseResponse(string? result, string? reason, KavoData? user);

public sealed record ReadRequest(string? repoId, string? socialId);

public sealed record ReadResponse(string? result, string? reason, KavoData?[]? user);

public sealed record ReadAllRequest(string? socialId);

public sealed record ReadAllResponse(string? result, string? reason, Dictionary<string, float>? response);

public sealed record ReplaceRequest(string? repoId, KavoData? newData);

public sealed record ReplaceResponse(string? result, string? reason, KavoData? user);
