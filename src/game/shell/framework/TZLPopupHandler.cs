using Lexiglade.Puzzle;

namespace Tessel;

/// <summary>The base of the game's popups. A popup closes itself, by <see cref="Hide"/> with its result.</summary>
public abstract partial class TZLPopupHandler : Component, IHandler
{
    private Action<object?>? closeCallback;
    private Routine? motion;
    private int showing;

    public Canvas PopupCanvas => field ??= Owner.GetOrAdd<Canvas>();
    public bool IsPlayingAnimation { get; private set; }

    /// <summary>From <see cref="Hide"/> until it is shown again.</summary>
    public bool IsClosing { get; private set; }

    private IPopupAnimationByTessel? Animation => Owner.Get<IPopupAnimationByTessel>();

    public void Show(Action<object?>? closeCallback) => Show(null, closeCallback);

    public void Show(object? param = null, Action<object?>? closeCallback = null)
    {
        motion?.Stop();
        (this.closeCallback, IsClosing, IsPlayingAnimation) = (closeCallback, false, false);
        Owner.Active = true;
        RoreZururo.SetPopupTitleColor(Owner.FindBelow("Title")?.Get<Image>());
        RoreZururo.SetButtonColor(Owner.GetAllBelow<Button>());

        // A hook may close the popup, and its caller may even open it again, before the hook returns.
        int mine = ++showing;
        Log.Guard(OnWillEnter, param);
        if (mine == showing && !IsClosing)
            Move(Animation?.AnimationIn(), () => OnDidEnter(param));
    }

    /// <summary>Only the first call of a showing counts. A popup that is still opening does not get <see cref="OnDidEnter"/>.</summary>
    public void Hide(object? result = null)
    {
        if (IsClosing || !Owner.IsShown)
            return;

        motion?.Stop();
        (IsClosing, IsPlayingAnimation) = (true, false);
        Log.Guard(OnWillLeave);
        var animation = Animation?.AnimationOut();
        if (animation == null)
            Owner.Active = false;

        Move(animation, () => Leave(result));
    }

    public virtual void OnWillEnter(object? param) { }
    public virtual void OnDidEnter(object? param) { }
    public virtual void OnWillLeave() { }
    public virtual void OnDidLeave() { }

    /// <summary>The place that a purchase began in, for the store's logs.</summary>
    public virtual string GetWhere() => "";

    /// <summary>Escape, while it is the top popup: clicks its button named "Close", if one is shown.</summary>
    public virtual void OnEscape() => Owner.GetAllBelow<Button>().FirstOrDefault(button => button.Name == "Close")?.Click();

    private void Move(IEnumerator<Wait>? animation, Action then)
    {
        if (animation == null)
            Log.Guard(then);
        else
            motion = Owner.StartRoutine(Animate(animation, then));
    }

    private IEnumerator<Wait> Animate(IEnumerator<Wait> animation, Action then)
    {
        IsPlayingAnimation = true;
        yield return Wait.For(animation);
        IsPlayingAnimation = false;
        then();
    }

    private void Leave(object? result)
    {
        Log.Guard(OnDidLeave);

        // Switched off first: the callback may open this very popup again.
        Owner.Active = false;
        (var callback, closeCallback) = (closeCallback, null);
        callback?.Invoke(result);
    }
}
