using Lexiglade.Look;

namespace Q7RPlatform.Covey.UI;

/// <summary>The menu with the actions for a member. The member's row stays bright, and the menu closes by itself.</summary>
public sealed class HoverBubble : FadingBubble
{
    private const float Width = 380, Rim = 8, Pitch = 90, FromRow = 62;

    /// <summary>Where the menu opens upwards, because there is no space below a row that is lower on the stage than this.</summary>
    private const float LowestRow = 900;

    private Bubble card = null!;

    public TeamMember Data { get; private set; }

    public TextButton kick { get; private set; } = null!;
    public TextButton makeCoLeader { get; private set; } = null!;
    public TextButton demoteCoLeader { get; private set; } = null!;

    /// <summary>A copy of the member's row, above the dark background. The code that opens the menu must fill it.</summary>
    internal TeamMemberListItem LitRow { get; private set; } = null!;

    /// <summary>False as soon as the menu starts to fade out.</summary>
    internal bool IsOpen { get; private set; }

    public static HoverBubble AddTo(SceneObject parent)
    {
        var bubble = parent.Layer("Menu").Hidden().Add<HoverBubble>();
        var spot = bubble.Spot;

        var row = spot.Sheet("Lit", TeamMemberListItem.Size.X, TeamMemberListItem.Size.Y, 22, lip: 0, shadow: 0).Owner.Child("Row");
        TeamMemberListItem.Layout(row);
        row.Add(new CanvasGroup { TakesPointer = false });
        row.Find("Paper")!.Active = false;
        bubble.LitRow = row.Get<TeamMemberListItem>()!;

        var card = (bubble.card = spot.Bubble("Card")).Owner;
        bubble.makeCoLeader = card.TextButton("MakeCoLeader", "Make co-leader", Tone.Sky, 336, 74, "crown");
        bubble.demoteCoLeader = card.TextButton("DemoteCoLeader", "Demote", Tone.Sky, 336, 74, "rank_down");
        bubble.kick = card.TextButton("Kick", "Kick", Tone.Coral, 336, 74, "user_remove");
        return bubble;
    }

    /// <param name="position">In world coordinates. If zero, the menu stays where it is.</param>
    public void Show(Vector2 position, TeamMember member)
    {
        FadeIn(position);
        (IsOpen, Data) = (true, member);
        UpdateButtons();
    }

    public override void Hide()
    {
        IsOpen = false;
        base.Hide();
    }

    protected override void Block(int layer, int order) => UIBlocker.Setup(Id, Hide, layer, order, blurs: false);
    protected override void Unblock() => UIBlocker.Hide(Id);

    private void UpdateButtons()
    {
        var mine = TeamDBController.Instance.TeamData.MyRank();
        kick.Owner.Active = mine >= MemberRank.CoLeader && Data.Rank < mine;
        makeCoLeader.Owner.Active = (mine, Data.Rank) is (MemberRank.Leader, MemberRank.Member);
        demoteCoLeader.Owner.Active = (mine, Data.Rank) is (MemberRank.Leader, MemberRank.CoLeader);

        var shown = Array.FindAll([makeCoLeader, demoteCoLeader, kick], button => button.Owner.Active);
        var row = Spot.CentreOnStage();
        float height = shown.Length * Pitch + 2 * Rim, way = row.Y > LowestRow ? 1 : -1;
        card.Sized(Width, height).At(-50, way * (FromRow + height / 2)).PointAt(row.X - 110, row.Y);
        foreach (var (i, button) in shown.Index())
            button.At(0, height / 2 - Rim - (i + .5f) * Pitch + 2);
    }
}
