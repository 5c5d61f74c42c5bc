namespace Q7RPlatform.Tallyboard;

/// <summary>What the leaderboards ask of the game.</summary>
public interface IExternalFunctionsDelegate
{
    bool IsReadyTeamAPI { get; }
    string MyTeamId { get; }
    string MyName { get; }

    /// <summary>None means the device's own.</summary>
    string? MyCountry { get; }
}
