using Lexiglade.Look;

namespace Tessel;

// What most popups look like, for their layouts.
public partial class TZLPopupHandler
{
    /// <summary>Lays the veil, and answers with a layer that pops open on it: the stage, less what a notch covers.</summary>
    protected SceneObject VeiledForm()
    {
        Owner.Veil();
        var form = Owner.Form();
        Owner.Add(new PopupScaleAnimationByTessel(form));
        return form;
    }

    /// <summary>A veil, and on it a sheet with a ribbon that pops open. Its cross, and so Escape, lead to <see cref="OnClose"/>.</summary>
    /// <inheritdoc cref="Kit.Popup"/>
    protected PopupPanel Dialog(
        float top, float bottom, string title, Tone? tone = null, bool close = true, float margin = 84, string? fox = null)
    {
        var panel = VeiledForm().Popup(top, bottom, title, tone, close, margin, fox);
        panel.Close?.OnClick(OnClose);
        return panel;
    }

    /// <summary>The cross of a <see cref="Dialog"/>. A popup whose "no" is another result than none overrides it.</summary>
    protected virtual void OnClose() => Answer(null);

    /// <summary>What a button that closes the popup does: the click, and <see cref="Hide"/>.</summary>
    protected void Answer(object? result)
    {
        TZLSound.Play("btn");
        Hide(result);
    }
}
