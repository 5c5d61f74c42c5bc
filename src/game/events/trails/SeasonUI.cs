using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Lexiglade.Shell;
using Lexiglade.Store;
using Tessel;

namespace Lexiglade.Events;

/// <summary>The trail of an event. Has a thing to collect for each level, and a gift at each milestone.</summary>
public abstract partial class SeasonUI(EventInfo season, CoinBar coinBar) : Component
{
    private const float ItemStartScale = 1.3f, CurtainOpacity = .8f, FadeSeconds = .2f;

    private bool isGain;

    /// <summary>The index of the level that is to be played, or of the one whose thing is about to be collected.</summary>
    public int objIndex { get; private set; } = -1;

    /// <summary>The milestone whose gift is being opened; -1 for none.</summary>
    public int boxIndex { get; private set; } = -1;

    /// <summary>Whether no level is left to play.</summary>
    public bool isClear { get; private set; }

    /// <summary>Where the won thing appears, from the middle of the stage.</summary>
    protected virtual Vector2 ItemStart => new(0, 50);

    private Data.Level[] Levels => Root.Data.events[(int)season.eventType].levels;

    /// <summary>Shows the stored progress. Pays a reached milestone at once, before anything moves.</summary>
    /// <param name="isReward">Whether a level has just been cleared. Its thing then flies to its place.</param>
    public void SetCurrEventData(bool isReward)
    {
        Stop();
        int cleared = Levels.Count(level => level.record.state == ProgressState.Cleared);
        isGain = isReward && cleared > 0;
        (objIndex, isClear) = (isGain ? cleared - 1 : cleared, EventManager.CheckClear());

        int[] paid = Milestones.PayOwed(season, cleared);
        boxIndex = paid.LastOrDefault(-1);

        contentText.Value = cleared == Levels.Length ? season.eventCompleteDescription : season.eventContent;
        (playButton.Label.Value, playButton.Tone) = isClear ? ("CLOSE", Tone.Leaf) : ("PLAY", Tone.Marigold);
        progress.Share = (float)objIndex / Levels.Length;
        foreach (var (i, thing) in Objects.Index())
            thing.Set(i < objIndex ? SeasonObject.Collected : i == objIndex ? SeasonObject.Current : SeasonObject.Locked);

        foreach (var (i, goal) in goals.Index())
            goal.Init(isTaken: i != boxIndex && Milestones.IsPaid(season, i));

        ResetReward();
        if (!isGain)
            Objects.ElementAtOrDefault(objIndex)?.Animation();

        if (isGain || boxIndex >= 0)
            StartRoutine(Celebrate(paid.Sum(index => season.eventCoins[index])));
    }

    /// <summary>Stops all motion. Nothing is lost, because the next visit shows the stored progress.</summary>
    public void Stop()
    {
        StopRoutines();
        foreach (var thing in Objects)
            thing.StopAnimation();
    }

    public void OnButton(SceneObject button)
    {
        if (button.Name == "Play")
            Play();
        else if (button.Name == "Claim")
            StartRoutine(Collect());

        TZLSound.Play("btn");
    }

    private void Play()
    {
        // With one level a day, the index can be beyond the last level.
        int level = EventManager.GetLevelIndex();
        if (isClear || level < 0 || level >= Levels.Length)
            TZLPageManager.Change(nameof(MainPage));
        else
            PlayPage.ChangeTo(EventManager.GetPackIndex(), level, GAME_MODE.EVENT);
    }

    private void ResetReward()
    {
        object[] moving = [progress, black, itemSprite.Owner, itemObj, itemBg, giftBoxEffect, claimButton];
        foreach (object piece in moving)
            Tweens.Kill(piece);

        itemSprite.At(ItemStart.X, ItemStart.Y).Scaled(ItemStartScale).Owner.Active = isGain;
        if (isGain)
            itemSprite.Sprite = Objects[objIndex].Icon;

        itemObj.Put(360, OpenBoxY).Scaled(0).Hidden();
        itemBg.Faded(0);
        itemCount.Value = "";
        giftBoxEffect.Hidden();
        claimButton.Scaled(0).Active = false;
        black.Hidden();
    }

    private IEnumerator<Wait> Celebrate(int coins)
    {
        // The curtain is invisible at first, and only stops clicks on the page.
        black.Owner.Active = true;
        Tweens.Kill(black);
        black.Strength = 0;
        yield return Wait.Seconds(.5);

        if (isGain)
            yield return Wait.For(FlyItemIn());

        yield return Wait.For(boxIndex < 0 ? OpenNext() : OpenGift(coins));
    }

    private IEnumerator<Wait> FlyItemIn()
    {
        var thing = Objects[objIndex];
        itemSprite.Owner.TweenPosition(Owner.ToLocal(thing.Middle.XY()), 1).Ease(Ease.InBack);
        itemSprite.Owner.TweenScale(thing.IconSize / ItemSize, 1).Ease(Ease.InBack);
        yield return Wait.Seconds(1);

        thing.Get();
        itemSprite.Hidden();
        sparkles.Owner.Position = thing.Middle;
        sparkles.Play();
        TZLSound.Play("clear_progress");
        progress.FillTo((objIndex + 1f) / Levels.Length);
        yield return Wait.Seconds(.5);
    }

    private IEnumerator<Wait> OpenGift(int coins)
    {
        var box = goals[boxIndex].Box;
        black.FadeTo(1, FadeSeconds);
        box.Owner.SetParent(openBoxRoot, keepPlace: true);
        yield return Wait.Seconds(FadeSeconds);

        box.Shake();
        yield return Wait.Seconds(.65);

        box.Owner.TweenPosition(Vector2.Zero, .5);
        box.Owner.TweenScale(OpenBoxScale, .5);
        yield return Wait.Seconds(.7);

        box.Open(OpenBoxScale);
        yield return Wait.Seconds(.3);

        (giftBoxEffect.Owner.Active, giftBoxEffect.Opacity) = (true, 0);
        giftBoxEffect.TweenOpacity(1, FadeSeconds);
        itemObj.Active = true;
        itemObj.TweenScale(1, .3);
        itemObj.TweenY(PrizeHeight, .3);
        yield return Wait.Seconds(.3);

        itemBg.TweenOpacity(1, FadeSeconds);
        itemCount.Value = $"+{coins}";
        yield return Wait.Seconds(.2);

        claimButton.Active = true;
        claimButton.TweenScale(1, FadeSeconds);
    }

    private IEnumerator<Wait> Collect()
    {
        claimButton.Active = false;
        yield return Wait.For(coinBar.Collect(itemObj));

        coinBar.Set();
        goals[boxIndex].Init(isTaken: true);
        itemObj.Active = giftBoxEffect.Owner.Active = false;
        yield return black.FadeTo(0, FadeSeconds);
        yield return Wait.For(OpenNext());
    }

    private IEnumerator<Wait> OpenNext()
    {
        black.Hidden();
        yield return Wait.NextFrame;
        if (isGain)
            Objects.ElementAtOrDefault(objIndex + 1)?.Open();
    }
}
