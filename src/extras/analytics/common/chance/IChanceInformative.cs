namespace Q7RModule.CommonLog;

/// <summary>What a <see cref="ChanceInfoMaker"/> gets at one step of an offer.</summary>
public interface IChanceInformative
{
    ChanceTimeStamp Time { get; }
    Classification Classification { get; }
}

/// <summary>The offer is on the screen.</summary>
public sealed record OpenIn(Classification Classification, How How, string Where) : IChanceInformative
{
    public ChanceTimeStamp Time => ChanceTimeStamp.OPEN;
}

/// <summary>The player has picked something.</summary>
public sealed record StartIn(Classification Classification, string DetailLocation) : IChanceInformative
{
    public ChanceTimeStamp Time => ChanceTimeStamp.START;
}

/// <summary>The player no longer looks at the offer, or what they picked is over.</summary>
public sealed record EndOut(Classification Classification, string UserCondition) : IChanceInformative
{
    public ChanceTimeStamp Time => ChanceTimeStamp.END;
}
