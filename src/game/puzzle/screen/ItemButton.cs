using Lexiglade.Look;
using Lexiglade.Store;

namespace Lexiglade.Puzzle;

/// <summary>The button of a booster. Shows how many the player owns or the price. Looks disabled while there is no use for it.</summary>
public sealed class ItemButton(Booster booster, BoosterButton button) : Component
{
    private const string PulseId = "ItemButton_Tutorial", HelpId = "ItemButton_Popup";

    /// <summary>How many real seconds the button ignores presses after a use. A double click would otherwise spend two boosters.</summary>
    private const double RestSeconds = .3;

    /// <summary>The button also ignores presses for this many frames. On a slow machine, a double click can take longer than 0.3 s.</summary>
    private const int RestFrames = 3;

    private Sequence? shake;
    private double usedAt = double.NegativeInfinity;
    private int usedInFrame = -RestFrames;

    public Booster Booster => booster;

    /// <summary>The bubble that explains why the locked button does nothing. Without it, a locked button takes no clicks.</summary>
    public SceneObject? Help { get; init; }

    /// <summary>Whether using the booster costs nothing.</summary>
    public bool isFree { get; private set; }

    public bool isLock { get; private set; }

    /// <summary>Whether a press now is the second half of a double click.</summary>
    public bool IsResting => Run.Clock.RealTime - usedAt < RestSeconds || Run.Clock.Frame - usedInFrame <= RestFrames;

    public bool IsUsable => Owner.Active && !isLock;

    public void Init()
    {
        isFree = Owner.Active = false;
        Unlock();
        Help?.Hidden();
        StopShake();
    }

    /// <summary>Shows the button, if the player has come far enough for it, with what the wallet holds now.</summary>
    public void SetButton()
    {
        Owner.Active = booster.IsReached;
        if (!isFree)
            button.Show(Wallet.GetItemCount(booster.Item), booster.Price);
    }

    /// <summary>Call this when the player has used the booster.</summary>
    public void Rest() => (usedAt, usedInFrame) = (Run.Clock.RealTime, Run.Clock.Frame);

    public void Lock()
    {
        (isLock, button.LooksOff) = (true, true);
        SetButtonState(Help != null);
    }

    public void Unlock()
    {
        (isLock, button.LooksOff) = (false, false);
        SetButtonState(true);
    }

    /// <summary>Whether the button takes clicks.</summary>
    public void SetButtonState(bool isState) => button.Interactable = isState;

    public void SetFree() => (isFree, button.Badge.Tone, button.Badge.Icon, button.Badge.Value) = (true, Tone.Sky, null, "FREE");

    public void TutorialAnimation() => Owner.Swell(1.1f, .5, .5).Loops(Tween.Endless).Id(PulseId);

    public void StopTutorialAnimation()
    {
        Tweens.Kill(PulseId);
        Owner.Scaled(1);
    }

    public void Shake()
    {
        StopShake();
        shake = new Sequence(Owner).Append(Owner.TweenY(10, .1));
        foreach (float y in (ReadOnlySpan<float>)[-10, 10, -10, 10, -10])
            shake.Append(Owner.TweenY(y, .2));

        shake.Append(Owner.TweenY(0, .1));
    }

    public void StopShake()
    {
        shake?.Kill();
        Owner.At(Owner.AnchoredPosition.X, 0);
    }

    public void OpenHelpPopup()
    {
        if (Help is not { } help)
            return;

        Tweens.Kill(HelpId);
        help.Scaled(0).Active = true;
        new Sequence(help).Append(help.TweenScale(1, .2)).Wait(1).Append(help.TweenScale(0, .2)).Call(() => help.Hidden()).Id(HelpId);
    }
}
