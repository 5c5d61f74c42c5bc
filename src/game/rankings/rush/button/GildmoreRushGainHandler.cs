using Lexiglade.Events;
using Q7RModule.CXSound;

namespace Lexiglade.Rankings;

/// <summary>Shows new points on the rush's button, and then the new rank. Other events fill a gauge instead.</summary>
public sealed class GildmoreRushGainHandler : EventGainHandler
{
    public required Text rank { get; init; }

    public override Task IconAnimation()
    {
        CXSoundHelper.Play("covey_button_click");
        Pulse();
        gainEffect?.Play();
        return Task.CompletedTask;
    }

    public override async Task GainWithAnimation()
    {
        await GainAnimation();
        await IconAnimation();

        var manager = GildmoreRushManager.Instance;
        rank.Value = $"#{manager.CurrRank}";
        Debugger.Log($"get rank test :>{manager.CurrRank}<");
        if (manager.CurrRank < manager.PrevRank)
            _ = rank.Owner.Scaled(2).TweenScale(1, .2);

        gainHandler.OnComplete();
    }
}
