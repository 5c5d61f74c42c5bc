namespace Lexiglade.Gallery;

/// <summary>The pages of the gallery, in the order in which it shows them.</summary>
public static class GalleryPages
{
    public static IReadOnlyList<GalleryPage> All =>
    [
        // Text
        new("text", TextPage.Layout),
        new("language", LanguagePage.Layout),

        // Drawing
        new("sprites", SpritesPage.Layout),
        new("masks", MasksPage.Layout),
        new("particles", ParticlesPage.Layout),

        // Layout and controls
        new("layout", LayoutPage.Layout),
        new("controls", ControlsPage.Layout),
        new("scroll", ScrollPage.Layout),

        // Motion
        new("tweens", TweensPage.Layout),
        new("eases", EasesPage.Layout),

        // Sound
        new("sound", SoundPage.Layout),

        // The game's look
        new("buttons", ButtonsPage.Layout),
        new("paper", PaperPage.Layout),
        new("popups", PopupsPage.Layout),
        new("board", BoardPage.Layout),
        new("home", HomePiecesPage.Layout),
        new("places", PlacesPage.Layout),

        // Pieces of the frame that no screen of the game uses
        new("effects", EffectsPage.Layout),
        new("popup-motions", PopupMotionsPage.Layout),
        new("screen-fit", ScreenFitPage.Layout),

        // The SDK's stack of popups, and its long lists
        new("sdk-popups", SdkPopupsPage.Layout),
        new("table", TablePage.Layout),
        new("leader-rows", LeaderRowsPage.Layout),

        // The SDK's other ways to run screens, which the game does not use
        new("director", DirectorPage.Layout),
        new("sdk-pages", SdkPagesPage.Layout),
        new("planes", PlanesPage.Layout),

        // The sprite kit, and the older toolbox
        new("sprite-kit", SpriteKitPage.Layout),
        new("kit-scroll", KitScrollPage.Layout),
        new("pagers", PagersPage.Layout),
        new("outlines", OutlinesPage.Layout),

        // Parts of a level and of the shop that the game does not show today
        new("level", LevelPage.Layout),
        new("offers", OffersPage.Layout),
        new("shop-rows", ShopRowsPage.Layout),

        // The window
        new("window", WindowPage.Layout),
        new("device", DevicePage.Layout),
        new("consent", ConsentPage.Layout),
    ];

    /// <summary>Returns why the gallery cannot open this page, or null if it can.</summary>
    public static string? Complaint(string? name) => name == null || All.Any(page => page.Name == name)
        ? null
        : $"the gallery has no page '{name}'; it has {string.Join(", ", All.Select(page => page.Name))}";
}
