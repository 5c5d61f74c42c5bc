using Lexiglade.Shell;
using Q7RModule.Core;
using Q7RModule.SceneBase;

namespace Q7RModule.Quokka;

// The steps of a show and of a close. Whatever a popup, an animation or a subscriber throws is logged, and the steps go on.
public static partial class PopupManager
{
    private static EscapeButtonHandler Escape => EscapeButtonHandler.MadeOnDemand;

    private static Task QueueInternal(PopupItem item)
    {
        if (Top is not { } top)
            return ShowInternal(item);

        top.QueuePopup(item);
        return Task.CompletedTask;
    }

    private static Task ShowInternal(PopupItem item)
    {
        if (!IsChanging && !item.popup.IsActivePopup())
            return ShowInternalAsync(item);

        Log.Warning(IsChanging ? "Popup IsChanging" : "Target Popup is Active Already.");
        item.CallCloseCallback(null);
        return Task.CompletedTask;
    }

    private static async Task ShowInternalAsync(PopupItem item)
    {
        var change = Change.Begin();
        Log.Guard(SetTopSortingOrder, item);
        Own.Stack.Add(item);
        Log.Guard(item.popup.Show);
        change.RunEnterHook(item.popup.OnWillEnter, item.param);
        Log.Guard(PopupEvent.PublishOnWillEnter);
        await Animate(item.popup, opens: true);
        change.RunEnterHook(item.popup.OnDidEnter, item.param);
        Log.Guard(PopupEvent.PublishOnDidEnter);
        if (Own.Stack.Contains(item))
            Escape.PushListener(item.popup);

        change.End();
        if (Top == item)
            change.CloseAfterwards?.Invoke();
    }

    /// <summary>
    /// Each family of popups numbers its orders in its own way, some far below 0. So each popup also gets a layer above that of the
    /// one beneath, and the one opened last is on top whatever the orders say.
    /// </summary>
    private static void SetTopSortingOrder(PopupItem item)
    {
        item.Layer = Top?.Layer + 1 ?? Stacking.Layer.Services;
        (item.popup as PopupHandler)?.SetSortingLayer(item.Layer);
        item.popup.AddSortingOrder((CurrentPopup?.GetSortingOrder() ?? 0) + 1);
    }

    /// <summary>
    /// Closes at once. While a popup opens or closes, does nothing, except for the first close that the opening popup's own hooks ask for.
    /// </summary>
    private static void WhenIdle(Action close)
    {
        if (Own.Change is not { } change)
            close();
        else if (change.IsInEnterHook)
            change.CloseAfterwards ??= close;
    }

    private static async Task CloseAllAsync(object? param, bool destroy)
    {
        while (Top is { } top)
        {
            await CloseInternalAsync(top, param, destroy);

            // A callback may have opened another popup, and so may any other code before this one runs again. So check after each wait.
            while (IsChanging)
                await Wait.NextFrame;
        }
    }

    private static async Task CloseInternalAsync(PopupItem? item, object? param, bool destroy)
    {
        if (item == null)
            return;

        string name = item.popup.GetName();
        var change = CloseBefore(item);
        await Animate(item.popup, opens: false);
        CloseAfter(item, param, change);
        await CheckNextPopup(item);
        if (destroy)
            DestroyPopup(name);
    }

    private static void CloseTopAtOnce(int times, object? param, bool destroy)
    {
        for (int i = 0; i < times && !IsChanging && Top is { } item; i++)
        {
            string name = item.popup.GetName();
            CloseAfter(item, param, CloseBefore(item));
            item.nextPopupItem?.CallCloseCallback(null);
            if (destroy)
                DestroyPopup(name);
        }
    }

    private static Change CloseBefore(PopupItem item)
    {
        Own.Stack.Remove(item);
        Own.Leaving.Add(item);
        var change = Change.Begin();
        InvokeOnWillLeave(item);
        return change;
    }

    private static void CloseAfter(PopupItem item, object? param, Change change)
    {
        InvokeOnDidLeave(item);
        Log.Guard(item.popup.ResetSortingOrder);
        Log.Guard(item.popup.Hide);
        Escape.Remove(item.popup);
        change.End();
        Log.Guard(item.closeCallback, param);
        Own.Leaving.Remove(item);
    }

    private static Task CheckNextPopup(PopupItem item) =>
        item.nextPopupItem is not { } next ? Task.CompletedTask : IsChanging ? QueueInternal(next) : ShowInternal(next);

    private static void InvokeOnWillLeave(PopupItem item)
    {
        Log.Guard(item.popup.OnWillLeave);
        Log.Guard(PopupEvent.PublishOnWillLeave);
    }

    private static void InvokeOnDidLeave(PopupItem item)
    {
        Log.Guard(item.popup.OnDidLeave);
        Log.Guard(PopupEvent.PublishOnDidLeave);
    }

    private static async Task Animate(IPopupHandler popup, bool opens)
    {
        try
        {
            bool isGlobal = GlobalAnimation is { } all && (opens ? all.CanAnimateIn(popup.GetName()) : all.CanAnimateOut(popup.GetName()));
            if ((isGlobal ? GlobalAnimation : popup.GetAnimation()) is { } animation)
                await (opens ? animation.AnimationIn() : animation.AnimationOut());
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    /// <summary>One opening or closing. Locks the back key and the screen until <see cref="End"/>.</summary>
    private sealed class Change
    {
        public bool IsInEnterHook { get; private set; }
        public Action? CloseAfterwards { get; set; }

        public static Change Begin()
        {
            Escape.Lock();
            ScreenMultiLock.Lock();
            return Own.Change = new Change();
        }

        public void RunEnterHook(Action<object?> hook, object? param)
        {
            IsInEnterHook = true;
            Log.Guard(hook, param);
            IsInEnterHook = false;
        }

        public void End()
        {
            // After a Clear, another change may have begun while this one was still animating.
            if (Own.Change == this)
                Own.Change = null;

            Escape.Unlock();
            ScreenMultiLock.Unlock();
        }
    }
}
