using Lexiglade.Look;
using Tessel;

namespace Q7RModule.Quokka;

// The game's look, for the popups' layouts.
public partial class PopupHandler
{
    /// <summary>Lays the veil, and answers with a layer that pops open on it: the stage, less what a notch covers.</summary>
    protected SceneObject VeiledForm()
    {
        var veil = Owner.Veil();
        var form = Owner.Form();
        Owner.Add(new DefaultAnimation { Curtain = veil, Root = form });
        return form;
    }

    /// <summary>A veil, and on it a sheet with a ribbon that pops open. Its cross leads to <see cref="OnCross"/>.</summary>
    /// <inheritdoc cref="Kit.Popup"/>
    protected PopupPanel Dialog(
        float top, float bottom, string title, Tone? tone = null, bool close = true, float margin = 84, string? fox = null)
    {
        var panel = VeiledForm().Popup(top, bottom, title, tone, close, margin, fox);
        panel.Close?.OnClick(OnCross);
        return panel;
    }

    /// <summary>The cross of a <see cref="Dialog"/>: the click, and a close without a result.</summary>
    protected virtual void OnCross()
    {
        TZLSound.Play("btn");
        PopupManager.CloseByName(GetName());
    }
}
