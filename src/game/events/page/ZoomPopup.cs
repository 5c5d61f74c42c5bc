/*
 * Shows the current event level's picture in a frame that scales in, over a curtain of its own.
 * Prepare can draw the art early, and OnWillEnter picks the picture again because the level may
 * have changed since then.
 */
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Events;

/// <summary>The picture of the event level alone, without its words and as large as the stage allows.</summary>
public sealed class ZoomPopup : TZLPopupHandler
{
    /// <summary>
    /// The curtain waits .12 seconds and then darkens for .08, so it is full .2 seconds after
    /// entering.
    /// </summary>
    private const double DarkensAfter = .12, DarkensIn = .08;

    private Veil curtain = null!;

    public FramedPicture mainSprite { get; private set; } = null!;

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<ZoomPopup>();
        popup.curtain = root.Curtain(opacity: 1);
        var form = root.Layer("Form");
        root.Add(new PopupScaleAnimationByTessel(form));
        // The rim is added on both sides, so the sheet measures 704 by 440.
        popup.mainSprite = FramedPicture.Make(form, 688, 424, rim: 8).Put(360, 630);
        form.CloseButton().Put(656, 350).OnClick(() => popup.Answer(false));
    }

    /// <summary>Has workers draw the level's picture at its large size, before the popup first opens.</summary>
    public static void Prepare()
    {
        if (TZLPopupManager.Prepare(nameof(ZoomPopup)) is not ZoomPopup popup)
            return;

        popup.ShowLevel();
        popup.Owner.PrepareArt(includeInactive: true);
    }

    public override void OnWillEnter(object? param)
    {
        ShowLevel();
        // A fade from the last closing may still be running and would work against the new one.
        Tweens.Kill(curtain);
        curtain.Strength = 0;
        curtain.FadeTo(1, DarkensIn).Delay(DarkensAfter);
    }

    public override void OnWillLeave() => curtain.FadeTo(0, DarkensIn);

    private void ShowLevel()
    {
        string prefix = EventManager.eventInfo?.eventType switch
        {
            EVENT_TYPE.VALENTINE => "image_val_",
            EVENT_TYPE.EASTER => "image_easter_",
            _ => "",
        };
        // The stored index counts from 0 and the names from 01: index 4 of Valentine gives
        // "image_val_05".
        mainSprite.Sprite = SpriteNames.ArtOf($"{prefix}{Root.Data.gameData.record.currEventLevelIndex + 1:00}");
    }
}
