/*
 * Keeps a level's row in step with the player's record and starts the level on a tap. SetState
 * copies the record into the parts that OnAttached made, and has to be called again whenever the
 * record changes, since nothing here watches it.
 */
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Q7RPlatform.Core;
using Tessel;

namespace Lexiglade.Shell;

/// <summary>One level in an unfolded chapter; a tap plays it.</summary>
public sealed partial class LevelObject(LevelPage page, int packIndex, int levelIndex, Color colour) : Component
{
    private Button button = null!;
    private Text levelText = null!, nameText = null!;
    private Image hardLevelEmoji = null!, mark = null!;
    private SceneObject bgSprite = null!, lastObj = null!, cheatButton = null!;

    /// <summary>
    /// Looked up at each use, so the row follows Root.Data even if its packs are replaced.
    /// </summary>
    private Data.Level Level => Root.Data.packs[packIndex].levels[levelIndex];
    private bool IsReachable => Profile.IsEnableCheat || Level.record.state != ProgressState.Locked;

    public void Select()
    {
        // Select is public, so it cannot count on the button being disabled for a locked level.
        if (!IsReachable)
            return;

        TZLSound.Play("btn");
        PlayPage.ChangeTo(packIndex, levelIndex, GAME_MODE.NORMAL);
    }

    public void Cheat() => page.LevelCheat(packIndex, levelIndex);

    public void SetState()
    {
        bool isLocked = Level.record.state == ProgressState.Locked, isNext = Level.record.state == ProgressState.Open;
        (lastObj.Active, bgSprite.Active) = (isNext, !isNext);
        levelText.Value = $"{RoreZururo.GetLevel(packIndex, levelIndex)}";
        nameText.Value = Level.clue.ReplaceLineEndings("");
        // A locked level keeps its clue hidden and ignores taps, unless cheats are enabled.
        nameText.Owner.Active = button.Interactable = IsReachable;
        if (isNext)
        {
            levelText.On(Tone.Of(colour));
            nameText.On(Tone.Of(colour));
        }
        else
        {
            levelText.Styled(Lettering.Heavy, isLocked ? Palette.Faint : colour.Mix(Palette.Depth, .4f));
            nameText.Styled(Lettering.Heavy, Palette.Ink);
        }

        hardLevelEmoji.Faded(isLocked ? .55f : 1).Owner.Active = Level.isHardLevel;
        mark.Scaled(isLocked ? .8f : 1).ShowIcon(isLocked ? "lock" : isNext ? "play" : "check");
        // With cheats enabled a locked level is playable, so its lock is hidden.
        mark.Owner.Active = !(isLocked && IsReachable);
        cheatButton.Active = Profile.IsEnableCheat;
    }
}
