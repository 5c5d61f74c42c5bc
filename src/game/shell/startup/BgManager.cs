using Lexiglade.Look;

namespace Lexiglade.Shell;

/// <summary>The scene behind every page, with the quiet effect that belongs to the place.</summary>
public sealed class BgManager : Tessel.Singleton<BgManager>
{
    private const int Places = 20;
    private const double CrossFadeSeconds = .5;

    private Backdrop backdrop = null!;

    /// <summary>The name of the picture that is shown or fading in; empty while there is none.</summary>
    public string Picture => backdrop.Scene;

    /// <summary>Draws a scene on a worker, so that it is there when it is set.</summary>
    public static Task Prepare(int index, string type) => PictureOf(index, type) is { } name ? Scenery.Prepare(name) : Task.CompletedTask;

    public void Init() => backdrop.Scene = "";

    public void InitEffect() { }

    /// <param name="type">"play" with a chapter's index, "daily" with a month's, "event", "weekend" or "home".</param>
    public void SetBg(int index, string type) => backdrop.Scene = PictureOf(index, type) ?? "";

    public void SetEffect(int index) { }

    /// <summary>Lets the scene of another chapter fade in.</summary>
    public void ChangeBg(int index) => backdrop.FadeTo(PictureOf(index, "play") ?? "", CrossFadeSeconds);

    protected override void OnAttached() =>
        backdrop = Owner.Child("Canvas").Add(new Canvas { Layer = Stacking.Layer.Background }).Owner.Backdrop("");

    private static string? PictureOf(int index, string type) =>
        LoadSprite.CpSpriteLoad("Bg", type == "home" ? "bg_home" : $"bg_{type}_{index % Places + 1}");
}
