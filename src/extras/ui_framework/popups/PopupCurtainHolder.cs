namespace Q7RModule.Quokka;

/// <summary>Lies on a popup's veil: a click on it closes the top popup, unless the veil's parent or grandparent listens.</summary>
public sealed class PopupCurtainHolder : Component, IClickHandler
{
    private ICurtainClickListener? listener;

    CursorShape IClickHandler.Cursor => default;

    public void OnClickCurtain()
    {
        if (listener != null)
            listener.OnClickCurtain();
        else
            PopupManager.Close();
    }

    void IClickHandler.OnClick(PointerEvent pointer) => OnClickCurtain();

    protected override void OnFirstFrame()
    {
        Owner.Get<BoxCollider>()?.Size = Owner.Size;
        listener = Owner.Parent?.Get<ICurtainClickListener>() ?? Owner.Parent?.Parent?.Get<ICurtainClickListener>();
    }
}
