using Lexiglade.Accounts;
using Q7RPlatform.Covey.UI;
using Q7RPlatform.Gildmore;

namespace Q7RPlatform.GildmoreRush.Template;

/// <summary>One row of the standings. Passes a click to the nearest <see cref="IGildmoreRushItemClickListener"/> above it.</summary>
public abstract class GildmoreRushItem : Component, IClickHandler
{
    public GildmoreItemData? Data { get; protected set; }

    /// <summary>The row's middle, in world coordinates.</summary>
    public abstract Vector2 MyPosition { get; }

    public virtual bool IsMyItem => Data != null && Data.UserId == OrrinHelper.UserId;
    public abstract bool HasTeam { get; }

    public abstract void SetData(GildmoreItemData? data);

    public virtual void OnClick(PointerEvent pointer)
    {
        PlayClickSound();
        if (Data == null || Owner.GetComponentInParentRecursive<IGildmoreRushItemClickListener>() is not { } listener)
            return;

        if (IsMyItem)
            listener.OnClickMyGildmoreRushItem(Data, MyPosition);
        else if (HasTeam)
            listener.OnClickGildmoreRushItem(Data, MyPosition);
    }

    protected abstract void PlayClickSound();
}
