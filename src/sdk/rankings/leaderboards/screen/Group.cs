namespace Q7RPlatform.Tallyboard.Template;

/// <summary>The kind of a leaderboard's rows. No button opens the friends.</summary>
public enum Group { Players, Team, Friends }

/// <summary>The area that a leaderboard covers. The hall of fame has no list.</summary>
public enum SubGroup { Global, Local, HallOfFame }

public enum LeaderboardState { None, Loading, Connected, Disconnected }
