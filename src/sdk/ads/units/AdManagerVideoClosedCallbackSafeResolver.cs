namespace Corvella.Promotion;

/// <summary>A video whose end was never reported counts as watched.</summary>
public sealed class AdManagerVideoClosedCallbackSafeResolver()
    : ClosedCallbackSafeResolver<AdManagerVideoClosedCallbackSafeResolver, Video.Result>(CLASS_NAME, Video.Result.COMPLETE_SHOW)
{
    public const string CLASS_NAME = nameof(AdManagerVideoClosedCallbackSafeResolver);

    protected override bool Complains => true;
}
