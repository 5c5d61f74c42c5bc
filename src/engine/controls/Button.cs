namespace Lexiglade.Engine;

/// <summary>A control that is clicked.</summary>
public class Button : Control, IClickHandler
{
    /// <summary>Carries the button's object, so that one method can serve many buttons by their names.</summary>
    public event Action<SceneObject>? Clicked;

    bool IClickHandler.TakesClick => IsInteractable;

    /// <summary>Clicks it from code; a button that does not answer the player does not answer this either.</summary>
    public void Click()
    {
        if (IsInteractable)
            Clicked.Raise(Owner);
    }

    public void RemoveListeners() => Clicked = null;

    void IClickHandler.OnClick(PointerEvent pointer) => Click();
}
