namespace Q7RPlatform.Covey.UI;

/// <summary>Receives the clicks on the buttons in a chat row.</summary>
public interface IChatItemClickListener
{
    void OnClickSendHeart(ChatMessage message, Vector2 buttonPosition);

    /// <param name="buttonIndex">1 accepts, 0 declines.</param>
    void OnClickAnswerRequestJoin(ChatMessage message, int buttonIndex);
}
