using Q7RPlatform.Base;
using Q7RPlatform.Core;

namespace Corvella.Promotion;

/// <summary>Ends a show if its network has not reported the end soon after the game returns from the background.</summary>
/// <remarks>The delay counts game time, which stands still while an ad is open. So minimising the window ends no video.</remarks>
public abstract class ClosedCallbackSafeResolver<TSelf, TResult>(string className, TResult result)
    : Singleton<TSelf>, IApplicationEventListener where TSelf : ClosedCallbackSafeResolver<TSelf, TResult>, new()
{
    private Action<TResult>? _cachedCallback;
    private bool _registered;
    private float _delay = 2;
    private TResult _result = result;

    /// <summary>Counts the shows, so that a wait left over from one cannot close the next.</summary>
    private int round;

    /// <summary>Whether a missing report is worth an assertion.</summary>
    protected virtual bool Complains => false;

    public static void SetCallback(Action<TResult>? callback, TResult result, float delay) => Instance.Arm(callback, result, delay);

    public static void SetResolved()
    {
        var self = Instance;
        self.Log("SetResolved");
        self._cachedCallback = null;
        if (self._registered)
            self.UnRegister();
    }

    public void OnAppPause(bool paused)
    {
        Log($"OnAppPause {paused}");
        if (paused)
            return;

        Resolve().Forget();
        UnRegister();
    }

    private void Arm(Action<TResult>? callback, TResult result, float delay)
    {
        if (_registered)
        {
            Log("SetCallback already registered");
            return;
        }

        Log(FormattableString.Invariant($"SetCallback registered, delay:{delay}f"));
        Debugger.Assert(_cachedCallback == null, $"{className}.SetCallback _cachedCallback already registered");
        (_cachedCallback, _result, _delay) = (callback, result, delay);
        round++;
        Log("Register");
        ApplicationEventHelper.AddListener(this);
        _registered = true;
    }

    private void UnRegister()
    {
        Log("UnRegister");
        ApplicationEventHelper.RemoveListener(this);
        _registered = false;
    }

    private async Task Resolve()
    {
        Log("Resolve wait");
        int mine = round;
        var timeOut = Wait.Seconds(_delay).AsTask();
        await Wait.Until(() => _cachedCallback == null || round != mine || timeOut.IsCompleted);
        Log("Resolve wait done");
        if (round != mine || _cachedCallback is not { } callback)
            return;

        Debugger.Assert(!Complains, FormattableString.Invariant(
            $"{className}.Resolve _cachedCallback hasn't been called in {_delay} seconds after resume"));
        _cachedCallback = null;
        callback(_result);
    }

    private void Log(string line) => Debugger.Verbose($"{className}.{line}");
}
