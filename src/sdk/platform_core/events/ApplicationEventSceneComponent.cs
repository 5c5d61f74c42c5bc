/*
 * Bridges engine callbacks to the static helper, which holds the listeners and calls them; this
 * component keeps no state.
 */
namespace Q7RPlatform.Base;

/// <summary>Receives the engine's events for <see cref="ApplicationEventHelper"/>.</summary>
internal sealed class ApplicationEventSceneComponent : Component
{
    protected override void OnCreated() => Debugger.Verbose($"ApplicationEventSceneComponent :: created :: {Owner.Id}");
    /// <summary>
    /// Paired with OnDisabled, so overlay passes are forwarded only while the component is enabled;
    /// an unmatched subscription would call the GUI listeners twice per pass.
    /// </summary>
    protected override void OnEnabled() => Overlay.Drawing += ApplicationEventHelper.DispatchGuiPass;
    protected override void OnDisabled() => Overlay.Drawing -= ApplicationEventHelper.DispatchGuiPass;
    protected override void OnFocus(bool focused) => ApplicationEventHelper.Dispatch("OnAppFocus", each => each.OnAppFocus(focused));
    protected override void OnPause(bool paused) => ApplicationEventHelper.Dispatch("OnAppPause", each => each.OnAppPause(paused));
    protected override void OnQuit() => ApplicationEventHelper.Dispatch("OnAppQuit", each => each.OnAppQuit());
}
