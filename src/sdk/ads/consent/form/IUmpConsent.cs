namespace Q7RPlatform.Ump;

/// <summary>A consent form, of whichever provider.</summary>
public interface IUmpConsent
{
    /// <summary>Shows the form only to a player who has to be asked and has not answered yet.</summary>
    Task<UmpResult?> Show();

    /// <summary>Shows the form also to a player who has answered before.</summary>
    Task<UmpResult?> ShowAgain();
}
