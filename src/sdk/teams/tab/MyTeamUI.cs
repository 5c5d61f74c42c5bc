namespace Q7RPlatform.Covey.UI;

/// <summary>The view of a player with a team: its header, and below it the chat.</summary>
public sealed class MyTeamUI(TeamInfoHolder teamInfoHolder) : TeamUIBase
{
    public static void Layout(SceneObject root)
    {
        var header = TeamInfoHolder.AddHeader(root);
        root.Add(new MyTeamUI(header));
        TeamChatUI.AddTo(root, header);
    }

    public override void Abandon() { }

    protected override void OnEnabled() => teamInfoHolder.Setup(Controller.TeamData);
}
