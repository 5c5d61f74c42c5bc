namespace Q7RPlatform.Tallyboard;

/// <summary>An entry of a list, as the service sends it. Its rank is its position.</summary>
public interface IResponseItemData;

/// <summary>The common fields of a player's and a friend's entry. Neither has any others.</summary>
public abstract record PersonItemData : IResponseItemData
{
    public string? userId { get; init; }
    public string? name { get; init; }
    public int score1 { get; init; }
    public int score2 { get; init; }
    public string? country { get; init; }
    public Dictionary<string, object?>? metaData { get; init; }
    public Dictionary<string, int>? commonInt { get; init; }
    public Dictionary<string, float>? commonFloat { get; init; }
    public Dictionary<string, string>? commonString { get; init; }
}

public sealed record PlayerItemData : PersonItemData;

public sealed record FriendItemData : PersonItemData;

public sealed record TeamItemData : IResponseItemData
{
    public string? teamId { get; init; }
    public string? name { get; init; }
    public int score { get; init; }
    public int memberCount { get; init; }
    public string? country { get; init; }
    public Dictionary<string, object?>? metaData { get; init; }
}
