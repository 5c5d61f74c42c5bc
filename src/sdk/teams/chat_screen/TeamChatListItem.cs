/*
 * Shows one chat message in a reusable row. SetData chooses a template by the message's type and
 * sender, keeps the current element if it came from that template, and otherwise swaps it through
 * the pool. The element fills itself in and returns its height, which becomes the height of the
 * row.
 */
using Q7RModule.CXPool;
using Q7RModule.UI.Extensions;

namespace Q7RPlatform.Covey.UI;

/// <summary>One row of the chat, which contains the element for its kind of message.</summary>
public sealed class TeamChatListItem : Recycler
{
    private ChatMessageElement? currElement;

    internal static Template Template => new("Covey_TeamChatListItem", Layout);

    /// <summary>The elements that a row can hold.</summary>
    internal static Template[] Elements => [MyWords, Words, HeartRequest, JoinRequest, News];

    /// <summary>
    /// Both bubble templates create a TeamChatNormal, so only the template's name tells them apart.
    /// </summary>
    private static Template MyWords => new("Covey_ChatNormal_Me", TeamChatNormal.LayoutMine);
    private static Template Words => new("Covey_ChatNormal_Other", TeamChatNormal.LayoutOther);
    private static Template HeartRequest => new("Covey_ChatHeartRequest", TeamChatRequestHeart.Layout);
    private static Template JoinRequest => new("Covey_ChatJoinRequest", TeamChatRequestJoin.Layout);
    private static Template News => new("Covey_ChatSystem", TeamChatSystem.Layout);

    public void SetData(ChatMessage message)
    {
        var template = ElementFor(message);
        // Compares names, because each property read creates a new Template. A row that goes from
        // another player's text to the player's own releases its element here; for an empty row
        // the call changes nothing.
        if (currElement?.Name != template.Name)
            AbandonElement();

        currElement ??= PooledCells.Take<ChatMessageElement>(template, Owner);
        Owner.Sized(Owner.Size.X, currElement.SetData(message));
        currElement.Owner.At(0, 0);
    }

    public void Abandon()
    {
        AbandonElement();
        Pool.AbandonImmediate(Owner);
    }

    private static void Layout(SceneObject root) => root.Sized(ChatMessageElement.Width, 0).Add<TeamChatListItem>();

    /// <summary>
    /// Types without an arm, such as System, Kicked or Gift, are shown as News.
    /// </summary>
    private static Template ElementFor(ChatMessage message) => message.Type switch
    {
        ChatType.Normal when message.SenderId == TeamDBController.Instance.MyData.UId => MyWords,
        ChatType.Normal => Words,
        ChatType.HeartRequest => HeartRequest,
        ChatType.JoinRequest => JoinRequest,
        _ => News,
    };

    /// <summary>
    /// Clears the field too, so that a reused row does not write into an element that the pool may
    /// have given to another row.
    /// </summary>
    private void AbandonElement()
    {
        if (currElement != null)
            Pool.AbandonImmediate(currElement.Owner);
        currElement = null;
    }
}
