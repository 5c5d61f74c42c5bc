using Lexiglade.Look;

namespace Lexiglade.Shell;

/// <summary>Shows the background behind every page, with the effect that belongs to it, such as falling leaves.</summary>
public sealed class BgManager : Tessel.Singleton<BgManager>
{
    /// <summary>The chapter last played in. The loading scene needs it, because it is shown before the progress is read.</summary>
    public const string LastPlaceKey = "BG_Index";

    /// <summary>The number of chapter backgrounds. Later chapters begin again with the first.</summary>
    public const int Places = 20;

    private const double CrossFadeSeconds = .5;

    /// <summary>When the next chapter's background is drawn ahead, in seconds after a level was entered.</summary>
    private const double LooksAheadAfter = 4;

    /// <summary>The number of each event's picture, by the event's pack: letters, eggs, the harvest, pumpkins, the market, gifts.</summary>
    private static readonly int[] EventScenes = [3, 1, 6, 4, 5, 2];

    private Backdrop backdrop = null!;
    private PlaceEffect effect = null!;
    private Tween? lookingAhead;

    /// <summary>The name of the picture that is shown or fading in; empty while there is none.</summary>
    public string Picture => backdrop.Scene;

    /// <summary>Has a worker draw a background, so that it is ready when it is shown.</summary>
    public static Task Prepare(int index, string type) => Backdrop.Prepare(PictureOf(index, type));

    public static string PictureOfChapter(int index) => PictureOf(index, "play");

    public static string PictureOfEvent(int pack) => PictureOf(pack, "event");

    public void Init() => backdrop.Scene = "";

    public void InitEffect() => effect.Hide();

    /// <param name="type">"play" with a chapter's index, "daily" with a month's, "event", "weekend" or "home".</param>
    public void SetBg(int index, string type)
    {
        backdrop.Scene = PictureOf(index, type);
        effect.Show(Picture);
        if (type == "play")
            LookAhead(index + 1);
    }

    /// <summary>Shows a chapter's effect or, behind other levels such as daily puzzles, that of the present background.</summary>
    public void SetEffect(int index) =>
        effect.Show(Picture.StartsWith("bg_play", StringComparison.Ordinal) ? PictureOf(index, "play") : Picture);

    /// <summary>Lets the background of another chapter fade in.</summary>
    public void ChangeBg(int index)
    {
        backdrop.FadeTo(PictureOf(index, "play"), CrossFadeSeconds);
        effect.Show(Picture);
    }

    protected override void OnAttached()
    {
        var canvas = Owner.Child("Canvas").Add(new Canvas { Layer = Stacking.Layer.Background }).Owner;
        backdrop = canvas.Backdrop("");
        effect = canvas.Layer("Effect").Add<PlaceEffect>();
    }

    public static string PictureOf(int index, string type) => LoadSprite.CpSpriteLoad("Bg", type switch
    {
        "home" => "bg_home",
        "event" or "event_2" => $"bg_event_{EventScenes.ElementAtOrDefault(index)}",
        _ => $"bg_{type}_{index % Places + 1}",
    }) ?? "";

    private void LookAhead(int index)
    {
        lookingAhead?.Kill();
        lookingAhead = Tweens.After(LooksAheadAfter, () => Prepare(index, "play").Forget(), this);
    }
}
