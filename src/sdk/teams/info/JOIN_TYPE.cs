namespace Q7RPlatform.Covey.UI;

/// <summary>The result of <see cref="TeamInfoPopup"/>: the player has left the team, has asked to join it, or has joined.</summary>
public enum JOIN_TYPE { NONE, PENDING, JOIN }
