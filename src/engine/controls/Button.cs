namespace Lexiglade.Engine;

/// <summary>A control that is clicked.</summary>
public class Button : Control, IClickHandler
{
    /// <summary>Passes the button's object, so that one method can handle many buttons by their names.</summary>
    public event Action<SceneObject>? Clicked;

    /// <summary>The key Enter clicks this button while its screen lies on top.</summary>
    public bool IsPressedByEnter { get; set; }

    bool IClickHandler.TakesClick => IsInteractable;

    private bool IsInReach => Input.ClickTargetAt(View.WorldToScreen(Owner.WorldRect.Center)) == Owner;

    /// <summary>When Enter goes down, clicks the button of a screen that has <see cref="IsPressedByEnter"/>.</summary>
    /// <remarks>A button that the mouse could not click, such as one on another tab, is passed over.</remarks>
    public static void ClickByEnter(SceneObject screen)
    {
        if (Input.Use(Key.Enter))
            screen.GetAllBelow<Button>().FirstOrDefault(static button => button is { IsPressedByEnter: true, IsInReach: true })?.Click();
    }

    /// <summary>Clicks the button from code. Does nothing while the player cannot click it either.</summary>
    public void Click()
    {
        if (IsInteractable)
            Clicked.Raise(Owner);
    }

    public void RemoveListeners() => Clicked = null;

    void IClickHandler.OnClick(PointerEvent pointer) => Click();
}
