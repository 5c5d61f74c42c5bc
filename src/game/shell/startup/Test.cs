namespace Lexiglade.Shell;

/// <summary>The A/B tests that a data set can belong to. The numbers 5 to 7 were further tests of the weekend league.</summary>
public enum Test { RemoveAds, ChallengerPack, ProductReform, WordMaster, PictoSprintFirst, DailyMission = 8 }
