/*
 * Shows a rank as a coloured tag that is as wide as its text. AddTo builds the tag once per row,
 * and Initialize must run again whenever the row gets another member, because it sets visibility,
 * text, colours and width together.
 */
using Lexiglade.Look;

namespace Q7RPlatform.Covey.UI;

/// <summary>The small tag behind the name of a leader or co-leader.</summary>
public sealed class JobPositionTag(Figure paper, Text label, Image leaderBadge) : Component
{
    private const float Height = 34;

    /// <summary>Adds the tag. Its position is that of its left end.</summary>
    public static JobPositionTag AddTo(SceneObject row)
    {
        var paper = row.Flat("Tag", 0, Height, Kit.Round, Color.White).Anchored(Anchors.Center, Anchors.Left);
        return paper.Owner.Add(new JobPositionTag(
            paper,
            paper.Owner.Text("Label", "", 18, align: TextAlign.Right).Anchored(Anchors.Right).At(-13, 0),
            paper.Owner.Icon("Crown", "crown", 30).Anchored(Anchors.Left, Anchors.Center).At(22, 1)));
    }

    public void Initialize(MemberRank rank)
    {
        Owner.Active = rank > MemberRank.Member;
        if (!Owner.Active)
            return;

        // Only a leader's tag has the crown.
        bool isLeader = leaderBadge.Owner.Active = rank == MemberRank.Leader;
        label.Value = $"{rank}";
        (paper.Color, label.Color) = isLeader ? (Tone.Marigold.Top, Color.Hex("#7A3E00")) : (Color.Hex("#CFE9F7"), Tone.Sky.Shade);
        // Measured after the label is set. The 26 units are 13 on each side of the text; a
        // leader's tag gets 26 more for the crown.
        Owner.Sized(label.PreferredWidth + (isLeader ? 52 : 26), Height);
    }
}
