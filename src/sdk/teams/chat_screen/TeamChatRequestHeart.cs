/*
 * Builds and fills the chat row for a request for lives, on the same card that join requests use.
 * Layout makes the parts, and SetDataImpl sets them again for each message that the row is given.
 * A click goes through OnClickSend to the row's Listener, where TeamChatUI does nothing with it.
 */
using Lexiglade.Look;

namespace Q7RPlatform.Covey.UI;

/// <summary>A member's request for lives. This game has no lives, but the server may have such messages.</summary>
public sealed class TeamChatRequestHeart(Image face, Text userName, GaugeWithText gauge) : ChatMessageElement
{
    private const int MostHearts = 5;

    private SceneObject helpButtonsRoot = null!, sendBtn = null!, sendBtnDisabled = null!;
    private bool helped;

    public static void Layout(SceneObject root)
    {
        var (card, face, name) = TeamChatRequestJoin.Card(root, "asks for lives");
        var trough = card.Flat("Gauge", 124, 32, Kit.Round, Color.White).At(78, 0).Owner;
        var gauge = trough.Add(new GaugeWithText(trough.Flat("Fill", 124, 32, Kit.Round, Tone.Coral.Top), trough.Text("Count", "", 20)));
        var request = root.Add(new TeamChatRequestHeart(face, name, gauge));
        // Both buttons have the same place, so SetDataImpl must keep exactly one of them active.
        var buttons = request.helpButtonsRoot = card.Child("Help").At(222, 3);
        request.sendBtn = buttons.TextButton("Send", "Help", Tone.Leaf, 134, 60).OnClick(request.OnClickSend).Owner;
        request.sendBtnDisabled = buttons.TextButton("Sent", "Help", Tone.Stone, 134, 60).OnClick(request.OnClickSend).Owner;
    }

    protected override float SetDataImpl(ChatMessage message)
    {
        string me = Controller.MyData.UId;
        (userName.Value, face.Sprite) = (GetSenderName(message), Kit.FaceOf(message.SenderId));
        // A message without a list counts as not helped, and the gauge then shows 0 of 5.
        helped = message.HeartSenderIdList?.Contains(me) == true;
        (helpButtonsRoot.Active, sendBtn.Active, sendBtnDisabled.Active) = (message.SenderId != me, !helped, helped);
        gauge.UpdateGauge(message.HeartSenderIdList?.Count ?? 0, MostHearts, instant: true);
        // Must equal the height that TeamChatUI.GetCellSize gives for this type of message.
        return TeamChatRequestJoin.FullHeight;
    }

    private void OnClickSend()
    {
        TeamSounds.Click();
        if (helped)
            MessageBoxAnim.Show("You already helped this team member.");
        else
            Listener?.OnClickSendHeart(Message, sendBtn.ToWorld(Vector2.Zero));
    }
}
