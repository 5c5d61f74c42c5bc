namespace Q7RPlatform.Covey;

/// <summary>A heart from a team mate. One that came while the player was online has only the name.</summary>
public record struct Heart(string Id, string SenderUserId, string SenderName);
