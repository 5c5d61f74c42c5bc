using Lexiglade.Events;
using Q7RModule.CXSound;

namespace Lexiglade.Rankings;

/// <summary>The gain of the rush's button, which shows the new rank where other events fill a gauge.</summary>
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
