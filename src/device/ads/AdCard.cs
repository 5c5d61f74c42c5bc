namespace Lexiglade.Device;

/// <summary>The interstitial: a fact or a tip that stays until the player closes it, which they may at once.</summary>
public sealed class AdCard(CardText text, Action clicked, Action closed) : DeviceSheet
{
    private bool wasTapped;

    public CardText Text => text;

    /// <summary>The first tap counts as the ad's click. It leads nowhere.</summary>
    public void TapFox()
    {
        if (wasTapped)
            return;

        wasTapped = true;
        clicked();
    }

    public override void Cancel() => Close(closed);
}
