namespace Q7RPlatform.Covey;

/// <summary>A heart from a team member. If it came while the player was online, only the name is set.</summary>
public record struct Heart(string Id, string SenderUserId, string SenderName);
