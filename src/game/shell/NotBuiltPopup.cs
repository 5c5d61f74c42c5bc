using Tessel;

namespace Lexiglade.Shell;

/// <summary>Stands in for a popup whose feature is still to come: it shows nothing, and closes in the next frame as if dismissed.</summary>
public sealed class NotBuiltPopup(object? result) : TZLPopupHandler
{
    public static Template Named(string name, object? result) => new(name, popup => popup.Add(new NotBuiltPopup(result)));

    public override void OnDidEnter(object? param) => StartRoutine(CloseNextFrame());

    protected override void OnCreated() => Log.Info($"The popup '{Name}' is not built yet.");

    private IEnumerator<Wait> CloseNextFrame()
    {
        yield return Wait.NextFrame;
        Hide(result);
    }
}
