namespace Q7RPlatform.Tallyboard;

/// <summary>Tells the leaderboards who the player is. The game implements this.</summary>
public interface IExternalFunctionsDelegate
{
    bool IsReadyTeamAPI { get; }
    string MyTeamId { get; }
    string MyName { get; }

    /// <summary>If null, the device's country is used.</summary>
    string? MyCountry { get; }
}
