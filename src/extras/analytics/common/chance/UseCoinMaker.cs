namespace Q7RModule.CommonLog;

/// <summary>Something bought with coins.</summary>
public sealed class UseCoinMaker() : PickMaker(Classification.USECOIN);
