using Lexiglade.Shell;

namespace Lexiglade.Events;

/// <summary>Shows a gain on an event's button: the points jump into it, its icon pulses, and its gauge fills.</summary>
public class EventGainHandler : Component
{
    private const float GainAside = 120, JumpHeight = 100, GaugeSeconds = .5f;

    /// <summary>Whether the button is at the left of the page. The points then come from its right.</summary>
    public bool isLeft { get; init; }

    public required Image icon { get; init; }
    public GaugeWithText? gauge { get; init; }
    public Particles? gainEffect { get; init; }

    /// <summary>The object with the new points. It jumps to the middle of its parent.</summary>
    public SceneObject? gain { get; init; }

    public Image? gainIcon { get; init; }
    public Text? gainCountText { get; init; }

    protected IEventGainHandler gainHandler { get; private set; } = null!;

    public void AddHandler(IEventGainHandler handler) => gainHandler = handler;

    public virtual async Task GainAnimation()
    {
        if (gain == null)
            return;

        InitGainIcon();
        gain.Active = true;
        await new Sequence(gain).Id(Id)
            .Insert(0, gain.TweenScale(1.1f, .15))
            .Insert(.15, gain.TweenScale(.9f, .1).Ease(Ease.Linear))
            .Insert(.25, gain.TweenScale(1.05f, .1).Ease(Ease.Linear))
            .Insert(.35, gain.TweenScale(1, .1).Ease(Ease.Linear))
            .Insert(.5, gain.TweenScale(new Vector2(1.2f, .8f), .1).Ease(Ease.Linear))
            .Insert(.5, gain.TweenY(-.3f, .1).Ease(Ease.Linear))
            .Insert(.6, gain.TweenScale(new Vector2(.8f, 1.2f), .1).Ease(Ease.Linear))
            .Insert(.6, gain.TweenJump(Vector2.Zero, JumpHeight, .4).Ease(Ease.Linear))
            .Insert(.7, gain.TweenScale(1, .2).Ease(Ease.Linear));
        gain.Active = false;
    }

    /// <summary>Starts the motion of the icon. The task is complete at once.</summary>
    public virtual Task IconAnimation()
    {
        SimpleSound.Play("coin_get");
        RedrawIcon();
        Pulse();
        gainEffect?.Play();
        return Task.CompletedTask;
    }

    public virtual async Task GainWithAnimation()
    {
        InitIcon();
        InitGague();
        await GainAnimation();
        await IconAnimation();
        var filling = gauge?.UpdateGauge(gainHandler.GetCurrentProgress(), gainHandler.GetMaxProgress(), instant: false, GaugeSeconds, 0);
        if (filling != null)
            await filling;

        gainHandler.OnComplete();
    }

    public virtual void InitIcon() { }
    public virtual void RedrawIcon() { }

    public virtual void InitGague() =>
        gauge?.UpdateGauge(Math.Max(gainHandler.GetCurrentProgress() - 1, 0), gainHandler.GetMaxProgress(), instant: true, GaugeSeconds, 0);

    public virtual void InitGainIcon()
    {
        gain?.Scaled(0).At(isLeft ? GainAside : -GainAside, 0);
        gainCountText?.Value = $"+{gainHandler.GetCurrentProgressInGame()}";
    }

    protected void Pulse()
    {
        var (thing, rest) = (icon.Owner, icon.Owner.Scale);
        new Sequence(thing).Id(Id)
            .Append(thing.TweenScale(rest * 1.25f, .15))
            .Append(thing.TweenScale(rest, .12).Ease(Ease.Linear))
            .Append(thing.TweenScale(rest * 1.05f, .12).Ease(Ease.Linear))
            .Append(thing.TweenScale(rest, .1).Ease(Ease.Linear));
    }
}
