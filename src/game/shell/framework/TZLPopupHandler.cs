using Lexiglade.Puzzle;

namespace Tessel;

/// <summary>The base of the game's popups. A popup closes itself: it calls <see cref="Hide"/> with its result.</summary>
public abstract partial class TZLPopupHandler : Component, IHandler
{
    private Action<object?>? closeCallback;
    private Routine? motion;
    private int showing;

    public Canvas PopupCanvas => field ??= Owner.GetOrAdd<Canvas>();
    public bool IsPlayingAnimation { get; private set; }

    /// <summary>True from <see cref="Hide"/> until the popup is shown again.</summary>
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

        // OnWillEnter may close the popup, and the closing may even open it again, before OnWillEnter returns.
        int mine = ++showing;
        Log.Guard(OnWillEnter, param);
        if (mine == showing && !IsClosing)
            Move(Animation?.AnimationIn(), () => OnDidEnter(param));
    }

    /// <summary>Closes the popup, at the first call. If it is still opening, <see cref="OnDidEnter"/> is not called.</summary>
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

    /// <summary>The place where a purchase in this popup began, for the store's logs.</summary>
    public virtual string GetWhere() => "";

    /// <summary>Called for Escape while this is the top popup. Clicks the button named "Close", if one is shown.</summary>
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
