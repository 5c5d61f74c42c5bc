using Q7RModule.CXPool;
using Q7RModule.UI.Extensions;

namespace Q7RPlatform.Covey.UI;

/// <summary>One row of the chat, which holds the element for its kind of message.</summary>
public sealed class TeamChatListItem : Recycler
{
    public const string ItemName = "Covey_TeamChatListItem";

    private ChatMessageElement? currElement;

    public static void Layout(SceneObject root) => root.Sized(ChatMessageElement.Width, 0).Add<TeamChatListItem>();

    public void SetData(ChatMessage message)
    {
        var (name, layout) = ElementFor(message);
        if (currElement?.Name != name)
            AbandonElement();

        currElement ??= PooledCells.Take<ChatMessageElement>(new(name, layout), Owner);
        Owner.Sized(Owner.Size.X, currElement.SetData(message));
        currElement.Owner.At(0, 0);
    }

    public void Abandon()
    {
        AbandonElement();
        Pool.AbandonImmediate(Owner);
    }

    private static (string Name, Action<SceneObject> Layout) ElementFor(ChatMessage message) => message.Type switch
    {
        ChatType.Normal when message.SenderId == TeamDBController.Instance.MyData.UId => ("Covey_ChatNormal_Me", TeamChatNormal.LayoutMine),
        ChatType.Normal => ("Covey_ChatNormal_Other", TeamChatNormal.LayoutOther),
        ChatType.HeartRequest => ("Covey_ChatHeartRequest", TeamChatRequestHeart.Layout),
        ChatType.JoinRequest => ("Covey_ChatJoinRequest", TeamChatRequestJoin.Layout),
        _ => ("Covey_ChatSystem", TeamChatSystem.Layout),
    };

    private void AbandonElement()
    {
        if (currElement != null)
            Pool.AbandonImmediate(currElement.Owner);
        currElement = null;
    }
}
