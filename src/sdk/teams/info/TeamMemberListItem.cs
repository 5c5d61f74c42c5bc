/*
 * Draws one pooled row of a team's member list and passes its clicks upward. Layout builds the
 * parts once for the template, and SetData then fills them for each member. The row holds no link
 * to its popup: cursor and click both search the ancestors at the moment they are needed, and both
 * use the member stored by the last SetData. Without a matching ancestor the cursor is the default
 * and a click does nothing.
 */
using Lexiglade.Look;
using Q7RModule.CXPool;

namespace Q7RPlatform.Covey.UI;

/// <summary>One member in a team's list: place, face, name, rank and level. The player's own row is green.</summary>
public sealed class TeamMemberListItem : Recycler, IClickHandler
{
    private const float NameX = 138, NameRoom = 320, TagGap = 12;

    public static readonly Vector2 Size = new(608, 80);

    private ListRow bg = null!;
    private Text rank = null!, memberName = null!;
    private Image face = null!;
    private Pill level = null!;
    private JobPositionTag jobPositionTag = null!;
    private TeamMember memberData;

    public static Template Template => new("Covey_TeamMemberListItem", Layout);

    CursorShape IClickHandler.Cursor =>
        Owner.GetComponentInParentRecursive<TeamInfoPopup>()?.MayManage(memberData) == true ? CursorShape.Hand : default;

    public static void Layout(SceneObject root)
    {
        var item = root.Sized(Size.X, Size.Y).Add<TeamMemberListItem>();
        root.Add<HitArea>();
        var row = item.bg = root.Add<ListRow>();
        item.rank = row.RowText("Place", "", 34, 27, Palette.Soft, TextAlign.Center);
        // X counts from the row's centre, so half the width is subtracted: 94 from the left edge
        // becomes 94 - 304 = -210.
        item.face = root.Face("Face", "", 60).At(94 - Size.X / 2, 0);
        item.memberName = row.RowText("Name", "", NameX, 27);
        item.jobPositionTag = JobPositionTag.AddTo(root);
        item.level = row.RowScore("", "star", 14, 118);
    }

    public void SetData(int index, TeamMember member)
    {
        memberData = member;
        // Must come before the name is cut, because the room for the name depends on whether the
        // tag is active and how wide it is.
        jobPositionTag.Initialize(member.Rank);
        bg.Mine = member.UserId == TeamDBController.Instance.MyData.UId;
        (rank.Value, level.Value, face.Sprite) = ($"{index + 1}", $"{member.Level}", Kit.FaceOf(member.UserId));

        var tag = jobPositionTag.Owner;
        // A tag 88 wide leaves 320 - (88 + 12) = 220 for the name; without a tag the name gets all
        // 320.
        float room = NameRoom - (tag.Active ? tag.Size.X + TagGap : 0);
        memberName.Cut(room).Value = member.UserName;
        // Follows the end of a short name, but never starts beyond the room: a name 150 wide puts
        // the tag at 138 - 304 + 150 + 12 = -4.
        tag.At(NameX - Size.X / 2 + Math.Min(room, memberName.PreferredWidth) + TagGap, 0);
    }

    void IClickHandler.OnClick(PointerEvent pointer) =>
        Owner.GetComponentInParentRecursive<ITeamMemberClickListener>()?.OnClickTeamMember(memberData, Owner.ToWorld(Owner.Rect.Center));
}
