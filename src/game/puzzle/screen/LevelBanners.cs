/*
 * Plays the banners as routines that start tweens and wait while these run. Init stops running
 * tweens and hides the three banners. For a hard level, ShowClue runs ShowHardBand inside itself,
 * so the band's timing decides how long the clue stays. The objects are reused, so each routine
 * sets its starting opacity and scale before it animates.
 */
using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Puzzle;

/// <summary>The texts that are shown before a level opens: the name of a new chapter, the band of a hard level, and the clue.</summary>
public sealed partial class LevelBanners : Component
{
    private const float ClueY = -90, ClueYUnderBand = -230, ClueLeavesTo = 1000;
    private const float TickerStart = 500, TickerWay = 1000, TickerSeconds = 4;

    public void Init()
    {
        foreach (var banner in (SceneObject[])[clue.Owner, chapter.Owner, hardLevel.Owner, ticker])
            banner.KillTweens();

        clue.Owner.Active = chapter.Owner.Active = hardLevel.Owner.Active = false;
    }

    /// <summary>Shows the clue. The routine ends when the clue begins to leave.</summary>
    public IEnumerator<Wait> ShowClue(string words, bool isHard)
    {
        TZLSound.Play("clue_show");
        clue.Value = words.ToUpperInvariant();
        // The line count depends on the text, so the words are set first and broken anew only if
        // they wrap.
        if (clue.LineCount > 1)
            clue.Value = InEvenLines(clue.Value);

        clue.Faded(0).Scaled(0).At(0, isHard ? ClueYUnderBand : ClueY).Owner.Active = true;
        clue.TweenOpacity(1, .3);
        clue.Owner.Swell(1.1f, growsIn: .3);
        // The band takes .65 + .3 + 1 + .5 = 2.45 seconds, against 1 second for a plain clue.
        yield return isHard ? Wait.For(ShowHardBand()) : Wait.Seconds(1);

        clue.TweenOpacity(0, .5);
        clue.Owner.TweenY(ClueLeavesTo, 1).OnComplete(() => clue.Hidden());
    }

    /// <summary>
    /// Unlike ShowClue, this ends only when its banner is gone, after about 2.2 seconds. The
    /// 2-second wait includes the fade-in.
    /// </summary>
    public IEnumerator<Wait> ShowChapter(string name, int number)
    {
        chapterText.Value = $"{name.ToUpperInvariant()}\n<size=60>CHAPTER {number}</size>";
        (chapter.Opacity, chapter.Scaled(0).Owner.Active) = (0, true);
        chapter.TweenOpacity(1, .5);
        chapter.Owner.TweenScale(1, .5).Ease(Ease.OutBack);
        yield return Wait.Seconds(2);
        yield return chapter.TweenOpacity(0, .2);
        chapter.Hidden();
    }

    /// <summary>Breaks at the gap nearest to the middle, so that no word stands alone under a full line.</summary>
    private static string InEvenLines(string words)
    {
        string[] all = words.Split([' ', '\r', '\n'], StringSplitOptions.RemoveEmptyEntries);
        // Tries each break and keeps the one whose longer line is shortest: "A PIECE OF CAKE"
        // gives 13, 7, 10 and 15, so it breaks after PIECE. On a tie the earlier break wins. A
        // single word leaves the lower line empty, and TrimEnd drops the line break. Needs at
        // least one word, or First throws.
        return Enumerable.Range(1, all.Length)
            .Select(count => (Upper: string.Join(' ', all[..count]), Lower: string.Join(' ', all[count..])))
            .OrderBy(lines => Math.Max(lines.Upper.Length, lines.Lower.Length))
            .Select(lines => $"{lines.Upper}\n{lines.Lower}".TrimEnd())
            .First();
    }

    private IEnumerator<Wait> ShowHardBand()
    {
        yield return Wait.Seconds(.65);
        (hardLevel.Opacity, hardLevel.Owner.Active, band.Scale) = (1, true, new Vector2(1, 0));
        chestnut.Scaled(0);
        ticker.At(TickerStart, 0).TweenX(TickerStart - TickerWay, TickerSeconds).Ease(Ease.Linear);
        yield return Wait.Seconds(.3);

        band.TweenScaleY(1, .2);
        chestnut.TweenScale(1, .3).Ease(Ease.OutBack);
        chestnut.PunchRotation(9, .6).Delay(.2);
        yield return Wait.Seconds(1);
        yield return hardLevel.TweenOpacity(0, .5);
        // The ticker's tween lasts 4 seconds but the band is gone after about 1.8, so it is
        // stopped here.
        ticker.KillTweens();
        hardLevel.Hidden();
    }
}
