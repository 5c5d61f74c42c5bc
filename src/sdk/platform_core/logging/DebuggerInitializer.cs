namespace Q7RPlatform.Core;

/// <summary>Keeps the log from crash reports and dumps while a player whose country asks for consent has not agreed to the terms.</summary>
public sealed class DebuggerInitializer : IDebuggerInitializer
{
    public bool IsDebuggerBlocked() => Platform.IsNeedTargetingAdsAgree() && !Platform.IsTOSAgreed;
}
