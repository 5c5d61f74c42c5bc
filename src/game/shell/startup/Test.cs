namespace Lexiglade.Shell;

/// <summary>The A/B tests that a data set can take part in. The game asks only for the last.</summary>
public enum Test
{
    RemoveAds,
    ChallengerPack,
    ProductReform,
    WordMaster,
    PictoSprintFirst,
    PictoSprintSecond,
    PictoSprintThird,
    PictoSprintFourth,
    DailyMission,
}
