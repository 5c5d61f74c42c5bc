using Lexiglade.Look;

namespace Q7RPlatform.Covey.UI;

/// <summary>A player's request to join the team. Only leaders and co-leaders see it, and can accept or decline it here.</summary>
public sealed class TeamChatRequestJoin(Image face, Text userName) : ChatMessageElement
{
    public const float FullHeight = 113;

    private static readonly Tone Knock = new(Color.Hex("#E3F4FC"), Color.Hex("#CBE8F7"), Color.Hex("#8CC0DE"), Tone.Sky.Shade);

    public static void Layout(SceneObject root)
    {
        var (card, face, name) = Card(root, "wants to join");
        var request = root.Add(new TeamChatRequestJoin(face, name));
        card.TextButton("Decline", "Decline", Tone.Coral, 134, 60).At(78, 3).OnClick(() => request.Answer(0));
        card.TextButton("Accept", "Accept", Tone.Leaf, 134, 60).At(222, 3).OnClick(() => request.Answer(1));
    }

    /// <summary>Adds the blue card of a request: the player who asks, and the text.</summary>
    internal static (SceneObject Card, Image Face, Text Name) Card(SceneObject root, string wish)
    {
        var card = root.Sheet("Card", Width, 108, 26, Knock, lip: 5, shadow: .18f).Anchored(Anchors.Top).Owner;
        var name = card.Text("Name", "", 27, align: TextAlign.Left).Cut(200).At(-198, 15);
        card.Note("Wish", wish, 21, Color.Hex("#3F6F88"), TextAlign.Left).At(-198, -18);
        return (card, card.Face("Face", "", 72).At(-248, 0), name);
    }

    protected override float SetDataImpl(ChatMessage message)
    {
        (userName.Value, face.Sprite) = (message.Sender, Kit.FaceOf(message.SenderId));
        return FullHeight;
    }

    private void Answer(int buttonIndex) => Listener?.OnClickAnswerRequestJoin(Message, buttonIndex);
}
