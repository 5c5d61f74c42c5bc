/*
 * Collects the texts to pass as the where argument of the economy loggers, which take any string.
 * They are constants, so the compiler copies their values into the code that uses them, and other
 * assemblies must be rebuilt after a change.
 */
namespace Q7RModule.CommonLog;

/// <summary>Standard names for the places where the player gets or spends an item. The events contain them in lower case.</summary>
public static class TillMasterWhere
{
    public const string SHOP = "shop", MAINSCENE = "mainscene", PACKAGESCENE = "packagescene", LEVELSCENE = "levelscene";
    public const string PLAYSCENE = "playscene", TEAMSCENE = "teamscene";
    public const string READY = "ready", CLEAR = "clear", FAIL = "fail", LIFE = "life", SYNC = "sync", QUEST = "quest";
    public const string DAILY_REWARD = "daily_reward";
    public const string CONTINUE_1 = "continue_1", CONTINUE_2 = "continue_2", CONTINUE_3 = "continue_3";
    /// <summary>
    /// The upper case does not reach the events: SendLog lowers each place, so this one is sent as
    /// "event_unlock". Two names that differ only in case would therefore become the same place.
    /// </summary>
    public const string EVENT_UNLOCK = "EVENT_UNLOCK", EVENT_SURPRISE = "EVENT_SURPRISE";
    public const string EVENT_DAILYFREE7 = "EVENT_DAILYFREE7", EVENT_FREEBOOSTER = "EVENT_FREEBOOSTER";
    public const string IAP_BEGINNER = "IAP_BEGINNER", IAP_WEEKEND = "IAP_WEEKEND";
    public const string IAP_DONTGIVEUP1 = "IAP_DONTGIVEUP1", IAP_DONTGIVEUP2 = "IAP_DONTGIVEUP2";
    public const string SEASON_SUMMER_CHALLENGEREWARD = "SEASON_SUMMER_CHALLENGEREWARD";
    public const string SEASON_SUMMER_NIGHT = "SEASON_SUMMER_NIGHT", SEASON_SUMMER_SERIA = "SEASON_SUMMER_SERIA";
    public const string NOTIFICATION = "notification", DAILY = "daily", CONTINUE = "continue", IAP = "iap", BANK = "bank";
    public const string PREMIUMPASS = "premiumpass", SEASON = "season", EVENT = "event", WELCOME = "welcome", ETC = "etc";
}
