namespace Q7RPlatform.Tallyboard.Template;

/// <summary>Whom a leaderboard lists. No button leads to the friends.</summary>
public enum Group { Players, Team, Friends }

/// <summary>From where. The hall of fame has no list.</summary>
public enum SubGroup { Global, Local, HallOfFame }

public enum LeaderboardState { None, Loading, Connected, Disconnected }
