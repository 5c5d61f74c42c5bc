namespace Lexiglade.Shell;

/// <summary>A bubble that shows what a gift holds. Its button opens it, and a press anywhere or the wheel closes it.</summary>
public class RewardPreviewer : Component
{
    public IReadOnlyList<SceneObject> RewardViewer { get; init; } = [];

    public void OnClick()
    {
        Owner.Active = !Owner.Active;
        if (!Owner.Active)
            return;

        Owner.Scale = new Vector2(.5f, .3f);
        Owner.TweenScale(1, .25).Ease(Ease.OutBack with { Strength = 1 });
    }

    /// <summary>Override this to show the rewards. The base class does not know their type, and only logs an error.</summary>
    public virtual void Setup(IReadOnlyList<object>? rewards)
    {
        if (rewards != null)
        {
            Debugger.Assert(RewardViewer.Count >= rewards.Count, "RewardPreviwer :: Setup : Index Out Of Range RewardViewer)");
            Debugger.LogError("on call RewardPreviewer.Setup");
        }

        Owner.Active = false;
    }

    protected override void OnUpdate()
    {
        if (Input.PointerDown || Input.Wheel != Vector2.Zero)
            Owner.Active = false;
    }
}
