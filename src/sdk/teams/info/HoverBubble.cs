using Lexiglade.Look;
using Lexiglade.Shell;

namespace Q7RPlatform.Covey.UI;

/// <summary>The menu of what the player may do with a member. The member's row stays lit above it, and it closes by itself.</summary>
public sealed class HoverBubble : Component
{
    private const double FadeSeconds = .2, StaysSeconds = 2;
    private const int OrdersAbove = 100;
    private const float Width = 380, Rim = 8, Pitch = 90, FromRow = 62;

    /// <summary>Under a row that lies lower on the stage there is no room, and it opens upwards.</summary>
    private const float LowestRow = 900;

    private SceneObject scaleRoot = null!;
    private Bubble card = null!;
    private CanvasGroup canvasGroup = null!;
    private Canvas canvas = null!;

    public TeamMember Data { get; private set; }

    public TextButton kick { get; private set; } = null!;
    public TextButton makeCoLeader { get; private set; } = null!;
    public TextButton demoteCoLeader { get; private set; } = null!;

    /// <summary>A copy of the row, over the dark; whoever shows the menu fills it.</summary>
    internal TeamMemberListItem LitRow { get; private set; } = null!;

    /// <summary>False from the moment it begins to fade out.</summary>
    internal bool IsOpen { get; private set; }

    public static HoverBubble AddTo(SceneObject parent)
    {
        var root = parent.Layer("Menu").Hidden();
        var bubble = root.Add<HoverBubble>();
        (bubble.canvas, bubble.canvasGroup) = (root.Add<Canvas>(), root.Add<CanvasGroup>());
        var spot = bubble.scaleRoot = root.Child("Spot");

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

    /// <param name="position">In the world; zero leaves it where it is.</param>
    public void Show(Vector2 position, TeamMember member)
    {
        var around = Owner.GetComponentInParentRecursive<Canvas>();
        (canvas.Layer, canvas.Order) = (around?.Layer, around == null ? null : (around.Order ?? 0) + OrdersAbove);
        Tweens.Kill(Id);
        (canvasGroup.Opacity, canvasGroup.TakesPointer) = (0, true);
        if (position.LengthSquared() >= 1e-10f)
            scaleRoot.AnchoredPosition = Owner.ToLocal(position);
        scaleRoot.Scaled(1);
        UIBlocker.Setup(Id, Hide, canvas.Layer ?? Stacking.Layer.Services, (canvas.Order ?? 0) - 1, blurs: false);

        Owner.Active = IsOpen = true;
        Fade(.05f, 1).Wait(StaysSeconds).OnComplete(Hide);
        Data = member;
        UpdateButtons();
    }

    public void Hide()
    {
        Tweens.Kill(Id);
        UIBlocker.Hide(Id);
        canvasGroup.TakesPointer = IsOpen = false;
        Fade(.1f, 0).OnComplete(() => Owner.Active = false);
    }

    protected override void OnDisabled()
    {
        Tweens.Kill(Id);
        UIBlocker.Hide(Id);
    }

    private Sequence Fade(float punch, float opacity) => new Sequence(Owner).Id(Id)
        .Append(scaleRoot.PunchScale(punch, FadeSeconds, swings: 1))
        .Join(canvasGroup.TweenOpacity(opacity, FadeSeconds));

    private void UpdateButtons()
    {
        var mine = TeamDBController.Instance.TeamData.MyRank();
        kick.Owner.Active = mine >= MemberRank.CoLeader && Data.Rank < mine;
        makeCoLeader.Owner.Active = (mine, Data.Rank) is (MemberRank.Leader, MemberRank.Member);
        demoteCoLeader.Owner.Active = (mine, Data.Rank) is (MemberRank.Leader, MemberRank.CoLeader);

        var shown = Array.FindAll([makeCoLeader, demoteCoLeader, kick], button => button.Owner.Active);
        var row = scaleRoot.CentreOnStage();
        float height = shown.Length * Pitch + 2 * Rim, way = row.Y > LowestRow ? 1 : -1;
        card.Sized(Width, height).At(-50, way * (FromRow + height / 2)).PointAt(row.X - 110, row.Y);
        foreach (var (i, button) in shown.Index())
            button.At(0, height / 2 - Rim - (i + .5f) * Pitch + 2);
    }
}
