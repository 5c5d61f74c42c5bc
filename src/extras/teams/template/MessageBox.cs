namespace Q7RPlatform.Covey.UI;

/// <summary>The paper of a message, and the beak that points at the speaker.</summary>
public sealed class MessageBox : Component
{
    public Graphic? boxImage, arrowImage;

    public void SetBoxWidth(float width) => Owner.Sized(width, Owner.Size.Y);
}
