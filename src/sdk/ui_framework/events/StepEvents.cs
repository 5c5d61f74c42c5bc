using System.Runtime.CompilerServices;

namespace Q7RModule.SceneBase;

/// <summary>The four events of one hub.</summary>
internal abstract class StepEvents(string hub)
{
    public event Action? OnWillEnter, OnDidEnter, OnWillLeave, OnDidLeave;

    public void PublishOnWillEnter() => Publish(OnWillEnter);
    public void PublishOnDidEnter() => Publish(OnDidEnter);
    public void PublishOnWillLeave() => Publish(OnWillLeave);
    public void PublishOnDidLeave() => Publish(OnDidLeave);

    private void Publish(Action? handlers, [CallerMemberName] string step = "")
    {
        Debugger.Verbose($"{hub}.{step} START");
        handlers?.Invoke();
    }
}
