namespace Lexiglade.Device;

/// <summary>The interstitial: a fact or a tip, which stays until the player closes it. They can do so at once.</summary>
public sealed class AdCard(CardText text, Action clicked, Action closed) : DeviceSheet
{
    private bool wasTapped;

    public CardText Text => text;

    /// <summary>Counts the first tap as a click on the ad. Opens nothing.</summary>
    public void TapFox()
    {
        if (wasTapped)
            return;

        wasTapped = true;
        clicked();
    }

    public override void Cancel() => Close(closed);
}
