/*
 * Base of the pooled rows. Create takes a row of the group's type from the pool and fills it, and
 * Destroy gives it back. Build makes the fixed parts and calls the subclass's Layout, while each
 * SetData calls Draw to write an entry into those parts. Clicks go to a listener among the
 * parents.
 */
using Lexiglade.Look;
using Q7RModule.CXPool;
using Q7RModule.UI.Extensions;
using Q7RPlatform.Covey.UI;

namespace Q7RPlatform.Tallyboard.Template;

/// <summary>A pooled row of a leaderboard. A click on the player's own row scrolls to it. Other rows offer to show the team.</summary>
public abstract class LeaderboardItem : Recycler
{
    public static readonly Vector2 Size = new(624, 80);

    private Button button = null!;

    public TallyboardItemData? Data { get; private set; }

    protected ListRow Row { get; private set; } = null!;

    protected abstract bool HasTeam { get; }

    /// <summary>Returns null for an unknown group.</summary>
    public static LeaderboardItem? Create(SceneObject parent, Group group, TallyboardItemData? data)
    {
        var item = group switch
        {
            Group.Players => Take<LeaderboardPlayerItem>(parent),
            Group.Team => Take<LeaderboardTeamItem>(parent),
            Group.Friends => Take<LeaderboardFriendItem>(parent),
            _ => null,
        };
        // With null data the row is returned undrawn, for a caller that uses SetData later, as the
        // pinned row does.
        if (data != null)
            item?.SetData(data);

        return item;
    }

    public static void Destroy(SceneObject row) => Pool.AbandonImmediate(row);

    public void SetData(TallyboardItemData? data)
    {
        if (data == null)
        {
            Debugger.Warning($"Tallyboard :: {GetType().Name} :: data is null");
            return;
        }

        // The order matters: HasTeam reads Data, and Draw sets Row.Mine, so both must come before
        // Interactable is worked out.
        Data = data;
        Draw(data);
        button.Interactable = Row.Mine || HasTeam;
    }

    /// <summary>
    /// The type is part of the name, so each kind of row has its own template, such as
    /// Tallyboard_LeaderboardTeamItem.
    /// </summary>
    internal static Lexiglade.Engine.Template TemplateOf<T>() where T : LeaderboardItem, new() =>
        new($"Tallyboard_{typeof(T).Name}", root => root.Sized(Size.X, Size.Y).Add<T>().Build());

    protected abstract void Layout();
    protected abstract void Draw(TallyboardItemData data);

    private static LeaderboardItem Take<T>(SceneObject parent) where T : LeaderboardItem, new() =>
        PooledCells.Take<T>(TemplateOf<T>(), parent);

    private void Build()
    {
        Row = Owner.Add<ListRow>();
        Owner.Add<HitArea>();
        button = Owner.Add<Button>().OnClick(OnClick);
        var light = Owner.Flat("Hover", Size.X, Size.Y, 22, Palette.Warmth);
        Owner.Add(new HoverLight(button, light));
        // A pooled row can serve the player and later someone else, so the hover light is switched
        // by a callback and not fixed here.
        Row.Dress(mine => light.Owner.Active = !mine);
        // Comes after Row is set, because subclasses add their parts to it.
        Layout();
    }

    private void OnClick()
    {
        var listener = Owner.GetComponentInParentRecursive<ILeaderboardItemClickListener>();
        if (Row.Mine)
        {
            listener?.OnClickMyLeaderboardItem(Data!, Owner.WorldRect.Center);
            return;
        }

        ExternalFunctionsDelegate.PlayButtonClickSound();
        listener?.OnClickLeaderboardItem(Data!, Owner.WorldRect.Center);
    }
}
