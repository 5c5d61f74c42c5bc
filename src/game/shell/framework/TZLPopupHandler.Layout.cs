using Lexiglade.Look;

namespace Tessel;

// The common parts of popups, for their layouts.
public partial class TZLPopupHandler
{
    /// <summary>Adds the dark veil, and returns a layer that pops open on it. It covers the stage without the notches.</summary>
    protected SceneObject VeiledForm()
    {
        Owner.Veil();
        var form = Owner.Form();
        Owner.Add(new PopupScaleAnimationByTessel(form));
        return form;
    }

    /// <summary>Adds the dark veil, and a sheet that pops open. The sheet's cross and Escape call <see cref="OnClose"/>.</summary>
    /// <inheritdoc cref="Kit.Popup"/>
    protected PopupPanel Dialog(
        float top, float bottom, string title, Tone? tone = null, bool close = true, float margin = 84, string? fox = null)
    {
        var panel = VeiledForm().Popup(top, bottom, title, tone, close, margin, fox);
        panel.Close?.OnClick(OnClose);
        return panel;
    }

    /// <summary>Called by the cross of a <see cref="Dialog"/>. Override it to close with another result than null.</summary>
    protected virtual void OnClose() => Answer(null);

    /// <summary>Closes the popup for one of its buttons: plays the click sound and calls <see cref="Hide"/>.</summary>
    protected void Answer(object? result)
    {
        TZLSound.Play("btn");
        Hide(result);
    }
}
