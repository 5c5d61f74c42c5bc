/*
 * Checks the caches that find sprites, materials, styles and fonts by name: how they are filled,
 * what they report when empty, and what a later asset does to an earlier one. The full game comes
 * with its art registered, while tests on a bare App feed the caches themselves, by hand or
 * through JSON resources. Lookups go through static helpers, and a failed one shows as null, in
 * some cases with a logged error.
 */
using System.Text;
using Q7RModule.ConfigurationSystem;
using Q7RModule.Localization;
using Q7RModule.ResourceCacheSystem;
using Q7RModule.SdfTextCacheSystem;

namespace Lexiglade.Tests.UiToolkit;

/// <summary>Sprites, materials, styles and fonts by name.</summary>
public class ResourceCacheTests
{
    [Fact]
    public void The_game_starts_with_all_its_art_and_fonts_registered()
    {
        using var game = Game.Start();
        // Some sprites answer to a second name: item_coin leads to icon_coin, and magic to
        // icon_wand. A path is not a name and gives null.
        Assert.Equal(["icon_key", "icon_coin", "icon_wand", null, null],
            new[] { "icon_key", "item_coin", "magic", "nothing", "../Art/icon_coin" }.Select(name => SpriteCacheHelper.Get(name)?.Name));
        Assert.Equal(Font.Roboto, FontAssetCacheHelper.Get("Roboto")!.Font);
        Assert.Null(FontAssetCacheHelper.Get("roboto"));
        // The wrong case of "roboto" is the single error, so the two missing sprites were not
        // logged.
        Assert.EndsWith("<color=red>CANNOT FIND FONT ASSET: roboto</color>", Assert.Single(game.TakeErrors()));
    }

    [Fact]
    public void A_cache_that_was_given_nothing_says_how_to_feed_it()
    {
        using var game = Game.Start(app: new App());
        // With automatic loading off, the font cache stays empty like the others.
        Configuration.Set("autoLoadFontAsset", false);
        FontAssetCacheHelper.InitializeOnLoad();
        Assert.True(ResourcesCacheHelper.InitializeAsync().IsCompletedSuccessfully);

        // Each ?? goes on only after a null, so all three caches are asked; with the fonts below
        // that makes four errors.
        Assert.Null(SpriteCacheHelper.Get("icon_coin") ?? MaterialCacheHelper.Get("a") ?? (object?)GUIStyleCacheHelper.Get("a"));
        Assert.Null(FontAssetCacheHelper.Get("Bold"));
        Assert.Equal(4, game.TakeErrors().Count(line => line.Contains("Scriptable이 없어서 초기화되지 않았어요")));
    }

    [Fact]
    public void Sprites_add_up_and_leave_with_their_asset()
    {
        using var game = Game.Start(app: new App());
        SpriteCacheScriptable icons = new([new("Icons", "icon_")], []), loose = new([], [Sprites.Find("hero_fox")!]);
        SpriteCacheHelper.InitializeManually([icons]);
        SpriteCacheHelper.InitializeManually([loose]);
        Assert.Equal((true, true, false), (Has("icon_coin"), Has("hero_fox"), Has("face_1")));
        // The second InitializeManually added to the first, so both assets are present and neither
        // can be added again.
        Assert.Throws<ArgumentException>(() => SpriteCacheHelper.AddSpriteCacheScriptable(loose));
        Assert.Throws<ArgumentException>(() => SpriteCacheHelper.AddSpriteCacheScriptable(icons));

        // Removal takes away only the sprites that this asset brought.
        SpriteCacheHelper.RemoveSpriteCacheScriptable(icons);
        Assert.Equal((false, true), (Has("icon_coin"), Has("hero_fox")));
        SpriteCacheHelper.RemoveSpriteCacheScriptable(loose);
        Assert.False(Has("hero_fox"));

        static bool Has(string name) => SpriteCacheHelper.Get(name) != null;
    }

    [Fact]
    public void Assets_are_read_from_the_resources_and_materials_replace_the_earlier_ones()
    {
        using var game = Game.Start(app: new App());
        // LocalizationHelper.Initialize takes in the assets under Localization, and
        // InitializeAsync the other two. "Thin" leads to the font Regular: a cached name need not
        // be that of its font.
        Put("MaterialCacheScriptable", """{ "kind": "MaterialCacheScriptable", "materials": [{ "name": "New" }] }""");
        Put("GUIStyleCacheScriptable", """{ "kind": "GUIStyleCacheScriptable", "guiStyles": [{ "name": "Box" }] }""");
        Put("Localization/f", """{ "kind": "FontCacheInfo", "fonts": [{ "name": "Thin", "font": "Regular" }] }""");
        Put("Localization/m", """{ "kind": "MaterialCacheInfo", "materials": [{ "name": "Old" }] }""");
        Put("Localization/s", """{ "kind": "SpriteCacheInfo", "sprites": ["face_1"] }""");
        LocalizationHelper.Initialize();
        Assert.Equal((Font.Regular, "Old", "face_1"),
            (FontAssetCacheHelper.Get("Thin")!.Font, MaterialCacheHelper.Get("Old")!.Name, SpriteCacheHelper.Get("face_1")!.Name));

        var reports = new Reports();
        var loading = ResourcesCacheHelper.InitializeAsync(reports);
        // The first third is reported before the call returns; the rest comes with later frames.
        Assert.Equal([.33f], reports);
        game.Until(() => loading.IsCompleted);
        Assert.Equal([.33f, .66f, 1], reports);
        Assert.Equal(("New", "Box"), (MaterialCacheHelper.Get("New")!.Name, GUIStyleCacheHelper.Get("Box")!.Name));
        // The later asset replaced the materials instead of adding to them, so "Old" is gone and
        // its lookup logs the one error.
        Assert.Null(MaterialCacheHelper.Get("Old"));
        Assert.Contains("CANNOT FIND MATERIAL: Old", Assert.Single(game.TakeErrors()));

        void Put(string name, string json) => game.Host.ResourceOverrides[$"{name}.json"] = Encoding.UTF8.GetBytes(json);
    }

    private sealed class Reports : List<float>, IProgress<float>
    {
        public void Report(float value) => Add(value);
    }
}
