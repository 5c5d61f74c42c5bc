namespace Q7RModule.CommonLog;

/// <summary>A rewarded video.</summary>
public sealed class RewardMaker() : PickMaker(Classification.REWARD);
