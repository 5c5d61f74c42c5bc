using Q7RPlatform.Covey;

namespace Lexiglade.Rankings;

/// <summary>The player's name in every ranking.</summary>
public static class PlayerName
{
    private const string TemporaryKey = "TALLYBOARD_TEMPLATE_TEMP_NAME";

    /// <summary>The name that the player chose, or the temporary one. Both are known before the teams have started.</summary>
    public static string Current => TeamDBController.Instance.GetCovey().MyUserName is var chosen && NameRule.Allows(chosen) ? chosen : Temporary;

    /// <summary>A random name, which is created once and stored.</summary>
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

    /// <summary>Takes over the name that the account has in the rankings, if the player has chosen none on this device.</summary>
    public static void Follow(string? listed)
    {
        if (string.IsNullOrEmpty(listed) || Current == listed || TeamDBController.Instance.IsMyUserExist)
            return;

        Preferences.Set(TemporaryKey, listed);
        Preferences.Save();
    }

    /// <summary>Forgets the name, because another player uses the device now.</summary>
    public static void Forget()
    {
        TeamDBController.Instance.GetCovey().MyUserName = "";
        Preferences.Delete(TemporaryKey);
        Preferences.Save();
    }

    public static string CreateTemporary() => $"User{Run.Random.Range(0, 1_000_000):D6}";
}
