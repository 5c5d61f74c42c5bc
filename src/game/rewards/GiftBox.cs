using Lexiglade.Events;
using Lexiglade.Look;
using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Rewards;

/// <summary>The gift box of the reward screens, with its animations. Each screen sets the box's scale and position.</summary>
public sealed class GiftBox : Component
{
    public const string ReadyId = "Giftbox_Ready";
    public const string ShakeId = "Shake_box";

    /// <summary>In layout units, at scale 1.</summary>
    private const float FullSize = 270;

    private static readonly string[] Papers = ["gift_red", "gift_green", "gift_blue"];
    private static readonly string[] ChristmasPapers = ["giftbox_rudolf", "giftbox_yule", "giftbox_snowman"];

    private readonly Present present;
    private readonly CanvasGroup paper;
    private readonly SceneObject? clearedMark;

    private GiftBox(Present present, SceneObject? clearedMark) =>
        (this.present, paper, this.clearedMark) = (present, present.Owner.Add<CanvasGroup>(), clearedMark);

    /// <param name="marked">Whether the box gets a mark, which <see cref="Clear"/> shows once the reward was taken.</param>
    public static GiftBox Make(SceneObject parent, string name, string color = "red", bool marked = false)
    {
        var box = parent.Child(name).Sized(FullSize, FullSize);
        var present = box.Present("Present", color, FullSize);
        var mark = marked ? box.Icon("Cleared", "check", FullSize / 2).At(FullSize / 4, -FullSize / 4).Hidden().Owner : null;
        return box.Add(new GiftBox(present, mark));
    }

    /// <summary>Closes the box, and makes it opaque and unmarked.</summary>
    public void Init()
    {
        present.Owner.KillTweens();
        (present.Openness, paper.Opacity) = (0, 1);
        clearedMark?.Active = false;
    }

    /// <summary>Lets the box pulse until it is opened.</summary>
    public void Ready() =>
        new Sequence(Owner).Append(Owner.TweenScale(.7f, .5)).Append(Owner.TweenScale(.66f, .5)).Delay(.3).LoopsWhileAwake().Id(ReadyId);

    public void Open(float scale)
    {
        TZLSound.Play("box_open");
        Tweens.Kill(ReadyId);
        Owner.TweenScale(scale, .2);
        present.Open();
    }

    public void Shake() => Rock(15, first: .05, swing: .1).Id(ShakeId);

    /// <summary>Rocks the box twice to each side, with a sound.</summary>
    /// <param name="first">The seconds for the first movement, and also for the last, back to upright.</param>
    /// <param name="swing">The seconds for each movement in between.</param>
    public Sequence Rock(float degrees, double first, double swing) => Rock(Owner, degrees, first, swing);

    public static Sequence Rock(SceneObject box, float degrees, double first, double swing)
    {
        TZLSound.Play("clear_box_shake");
        return new Sequence(box)
            .Append(box.TweenRotation(degrees, first))
            .Append(box.TweenRotation(-degrees, swing))
            .Append(box.TweenRotation(degrees, swing))
            .Append(box.TweenRotation(-degrees, swing))
            .Append(box.TweenRotation(0, first));
    }

    public void FadeOut() => paper.TweenOpacity(0, .2);

    public void Clear() => clearedMark?.Active = true;

    /// <summary>Sets the wrapping paper of the first, second or third box in a row. Some seasons have their own paper.</summary>
    public void SetBoxImage(int index)
    {
        var season = EventManager.CheckEvent() ? EventManager.eventInfo?.eventType : null;
        string name = (season == EVENT_TYPE.CHRISTMAS ? ChristmasPapers : Papers)[index];
        var (lid, bottom) = season == EVENT_TYPE.BLACKFRIDAY
            ? ($"gift{index + 1}_1", $"gift{index + 1}_2")
            : ($"obj_{name}_top", $"obj_{name}_bottom");

        present.Lid.Sprite = SpriteManager.Instance.GetSprite(lid);
        present.Bottom.Sprite = SpriteManager.Instance.GetSprite(bottom);
    }
}
