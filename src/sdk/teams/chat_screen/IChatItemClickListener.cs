namespace Q7RPlatform.Covey.UI;

/// <summary>The chat that a row tells when one of its buttons is pressed.</summary>
public interface IChatItemClickListener
{
    void OnClickSendHeart(ChatMessage message, Vector2 buttonPosition);

    /// <param name="buttonIndex">1 accepts, 0 declines.</param>
    void OnClickAnswerRequestJoin(ChatMessage message, int buttonIndex);
}
