namespace Q7RPlatform.Ump;

/// <summary>A consent form of some maker.</summary>
public interface IUmpConsent
{
    /// <summary>Asks only a player who has to be asked and has not answered yet.</summary>
    Task<UmpResult?> Show();

    /// <summary>Also asks one who has answered.</summary>
    Task<UmpResult?> ShowAgain();
}
