/*
 * Copies five preference entries into a data set for the cloud with Read and puts them back with
 * Write, both through the same key constants, so that each value returns to the entry it came
 * from.
 */
using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>Uploads and restores the day of the last daily gift, so that a second device does not pay the gift again.</summary>
[SendInterface(typeof(DataConverterBase))]
public sealed class UserDailyRewardDataConverter() : GameDataConverter<UserDailyRewardData>(DataSync.DailyRewardKey)
{
    /// <summary>
    /// The key is the field's own name, so renaming a field also renames its entry, and values
    /// already stored on devices are no longer found.
    /// </summary>
    private const string LastDay = nameof(UserDailyRewardData.DAILYREWARD_LastDay);
    private const string CheckCount = nameof(UserDailyRewardData.DailyReward_Day3CheckCount);
    private const string CheckTime = nameof(UserDailyRewardData.DailyReward_Day3CheckTime);
    private const string CheckPack = nameof(UserDailyRewardData.DailyReward_Day3CheckPackIndex);
    private const string CheckLevel = nameof(UserDailyRewardData.DailyReward_Day3CheckLevelIndex);

    /// <summary>
    /// An entry that is missing gets its fallback here. The indexes fall back to -1, since 0 is the
    /// index of the first pack or level.
    /// </summary>
    protected override UserDailyRewardData Read() => new()
    {
        DAILYREWARD_LastDay = Preferences.Get(LastDay, DateTimeCustomExtension.MinValueString()),
        DailyReward_Day3CheckCount = Preferences.Get(CheckCount, 0),
        DailyReward_Day3CheckTime = Preferences.Get(CheckTime, "NONE"),
        DailyReward_Day3CheckPackIndex = Preferences.Get(CheckPack, -1),
        DailyReward_Day3CheckLevelIndex = Preferences.Get(CheckLevel, -1),
    };

    protected override void Write(UserDailyRewardData data)
    {
        Preferences.Set(LastDay, data.DAILYREWARD_LastDay);
        Preferences.Set(CheckCount, data.DailyReward_Day3CheckCount);
        Preferences.Set(CheckTime, data.DailyReward_Day3CheckTime);
        Preferences.Set(CheckPack, data.DailyReward_Day3CheckPackIndex);
        Preferences.Set(CheckLevel, data.DailyReward_Day3CheckLevelIndex);
        Preferences.Save();
    }
}
