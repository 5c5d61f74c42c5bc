using Lexiglade.Events;
using Lexiglade.Look;
using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Puzzle;

// Colours, fades and draws, which all screens share.
public partial class RoreZururo
{
    private const int EasterColorIndex = 8;

    /// <summary>The colour of the chapter that the player is in.</summary>
    public static Color ChapterColor => ColorOfChapter(Math.Max(0, Progress.currPackIndex));

    /// <summary>The colour of the answers' plates, and of the letters that fly to them.</summary>
    public static Color AnswerColor => gameMode switch
    {
        GAME_MODE.NORMAL => ChapterColor,
        GAME_MODE.EVENT when EventManager.eventInfo is { } season => season.Tone.Face,
        GAME_MODE.WEEKEND => Palette.Chapters[4],
        _ => ColorOfChapter(0),
    };

    /// <summary>Whether the level's answers lie on a picture, and not in rows.</summary>
    public static bool IsPictureEvent =>
        gameMode == GAME_MODE.EVENT && EventManager.eventInfo?.eventType is EVENT_TYPE.VALENTINE or EVENT_TYPE.EASTER;

    /// <summary>The colour of a chapter from <see cref="buttonColorArr"/>, adjusted to the chapter's background.</summary>
    public static Color ColorOfChapter(int packIndex) => buttonColorArr[packIndex % buttonColorArr.Length].InChapter(packIndex);

    /// <summary>The colour set of the current screen, from 1.</summary>
    public static int GetColorIndex() => gameMode switch
    {
        GAME_MODE.EVENT when EventManager.eventInfo?.eventType == EVENT_TYPE.EASTER => EasterColorIndex,
        GAME_MODE.EVENT or GAME_MODE.WEEKEND => 1,
        _ => Progress.currPackIndex % buttonColorArr.Length + 1,
    };

    /// <summary>Gives a title that is an image its art. A title that the kit draws has its colours already.</summary>
    public static void SetPopupTitleColor(Image? title) => title?.Sprite = SpriteNames.ArtOf("bg_popuptitle_1") ?? title.Sprite;

    /// <summary>Gives buttons that are images the art of colour set 01, such as "btn_01_round" for "btn_07_round".</summary>
    public static void SetButtonColor(IEnumerable<Button> buttons)
    {
        foreach (var image in buttons.Select(button => button.Owner.Get<Image>()))
        {
            string name = image?.Sprite ?? "";
            int number = name.Contains("circle", StringComparison.Ordinal) ? "btn_circle_".Length : "btn_".Length;
            if (name.Length >= number + 2 && char.IsAsciiDigit(name[number])
                && SpriteNames.ArtOf(name.Replace(name.Substring(number, 2), "01")) is { } art)
                image!.Sprite = art;
        }
    }

    /// <summary>Fades an object with all that lies in it, as one piece: its parts keep their own colours and opacities.</summary>
    /// <param name="action">Runs at the end, once for each graphic that is shown now.</param>
    public static void Fade(SceneObject thing, float opacity, float duration, Action? action = null)
    {
        var fade = thing.GetOrAdd<CanvasGroup>().TweenOpacity(opacity, duration);
        if (action == null)
            return;

        foreach (var _ in thing.GetAllBelow<Graphic>().Where(graphic => graphic is not HitArea))
            fade.OnComplete(action);
    }

    /// <summary>Runs the action for the back key, unless a page is changing or a popup is open.</summary>
    public static void OnEscape(Action action)
    {
        if (!TZLPageManager.IsPlayingTransition && TZLPopupManager.CurrentPopup == null && PopupUtility.IsNoPopup)
            action();
    }

    /// <summary>Returns a random item. The values are the chances in percent. Can return "" if they are less than 100 in all.</summary>
    public static string GetDailyRewardItem(IReadOnlyList<float> values, IReadOnlyList<string> items)
    {
        float drawn = Run.Random.Range(0f, 100f), sum = 0;
        foreach (var (chance, item) in values.Zip(items))
        {
            sum += chance;
            if (drawn <= sum)
                return item;
        }

        return "";
    }
}
