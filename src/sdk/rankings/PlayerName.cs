using Q7RPlatform.Covey;

namespace Lexiglade.Rankings;

/// <summary>The name under which the player stands in every ranking.</summary>
public static class PlayerName
{
    private const string TemporaryKey = "TALLYBOARD_TEMPLATE_TEMP_NAME";

    /// <summary>The chosen one, which is stored and so known before the teams have started; else the temporary one.</summary>
    public static string Current => TeamDBController.Instance.GetCovey().MyUserName is var chosen && NameRule.Allows(chosen) ? chosen : Temporary;

    /// <summary>Drawn once, and kept.</summary>
    public static string Temporary
    {
        get
        {
            if (!Preferences.Has(TemporaryKey))
            {
                Preferences.Set(TemporaryKey, CreateTemporary());
                Preferences.Save();
            }

            return Preferences.Get(TemporaryKey, "User");
        }
    }

    /// <summary>A device on which no name was chosen takes the one that the account already stands under, and does not rename it.</summary>
    public static void Follow(string? listed)
    {
        if (string.IsNullOrEmpty(listed) || Current == listed || TeamDBController.Instance.IsMyUserExist)
            return;

        Preferences.Set(TemporaryKey, listed);
        Preferences.Save();
    }

    public static string CreateTemporary() => $"User{Run.Random.Range(0, 1_000_000):D6}";
}
