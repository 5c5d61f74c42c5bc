using Lexiglade.Look;
using Tessel;

namespace Q7RModule.Quokka;

// The game's look, for the popups' layouts.
public partial class PopupHandler
{
    /// <summary>Adds the dark veil, and returns a layer for the popup's content that pops open. A notch does not cover the layer.</summary>
    protected SceneObject VeiledForm()
    {
        var veil = Owner.Veil();
        var form = Owner.Form();
        Owner.Add(new DefaultAnimation { Curtain = veil, Root = form });
        return form;
    }

    /// <summary>
    /// Adds a dark veil, and on it a sheet with a title ribbon that pops open. The sheet's cross calls <see cref="OnCross"/>.
    /// </summary>
    /// <inheritdoc cref="Kit.Popup"/>
    protected PopupPanel Dialog(
        float top, float bottom, string title, Tone? tone = null, bool close = true, float margin = 84, string? fox = null)
    {
        var panel = VeiledForm().Popup(top, bottom, title, tone, close, margin, fox);
        panel.Close?.OnClick(OnCross);
        return panel;
    }

    /// <summary>Called by the cross of a <see cref="Dialog"/>. Plays the click, and closes the popup without a result.</summary>
    protected virtual void OnCross()
    {
        TZLSound.Play("btn");
        PopupManager.CloseByName(GetName());
    }
}
