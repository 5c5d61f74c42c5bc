/*
 * Checks the order in which pages leave and enter, with and without a transition, and what a
 * singleton does after its end. The constructor enters page A and throws away what was told, so
 * each test begins with A open and an empty record. Expected strings hold the whole record, so an
 * extra, missing or misplaced call fails as well.
 */
using Tessel;
using static Lexiglade.Tests.FrameStage;

namespace Lexiglade.Tests;

public sealed class PageTests : IDisposable
{
    private readonly Game game = Start();

    public PageTests()
    {
        TZLPageManager.Change("A");
        Told();
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Changing to the page that is already open leaves and enters it like any other, and a tab's
    /// name replaces the parameter 7 with itself.
    /// </summary>
    [Theory]
    [InlineData("B", "A leaves, A left, B enters 7, B entered")]
    [InlineData("A", "A leaves, A left, A enters 7, A entered")]
    [InlineData("Tab", "A leaves, A left, B enters Tab, B entered")]
    public void Without_a_transition_a_change_is_over_inside_the_call(string name, string told)
    {
        TZLPageManager.Change(name, 7);
        Assert.Equal(told, Told());
        // The page that was left can no longer be found: the current one is the only handler in
        // the scene.
        Assert.Equal([TZLPageManager.CurrentPage!], SceneObject.FindAll<TZLPageHandler>());
    }

    [Fact]
    public void An_unknown_name_leaves_the_page_as_it_is()
    {
        TZLPageManager.Change("Nowhere");
        game.Play("tap A/Canvas/Press");
        Assert.Equal("A pressed", Told());
        Assert.Equal(["There is no page named 'Nowhere'."], game.TakeErrors());
    }

    [Fact]
    public void The_pages_change_under_a_full_cover_and_hear_nothing_until_it_is_gone()
    {
        TZLPageManager.Transition = new AFadeTransition(1) { FadeColor = Color.White };
        TZLPageManager.Change("B");
        // This press and Escape fall into the fade; neither "A pressed" nor "A back" may appear in
        // the record.
        game.Play("press 0 0", "release", "key escape");
        game.Until(() => TZLPageManager.CurrentPage!.Name == "B");
        Assert.Equal(Color.White, SceneObject.FindAnywhere("[AFadeTransition]/Image")!.Get<Fill>()!.Color);
        // The fade lasts one second and the pages change when the cover is complete, so at half
        // its time plus a few frames.
        Assert.InRange(Run.Clock.Time, .5, .58);

        game.Play("press 0 0", "release");
        game.Until(() => !TZLPageManager.IsPlayingTransition);
        game.Play("gone Image 0", "tap Press");
        Assert.Equal("A leaves, A left, B enters, B entered, B pressed", Told());
    }

    [Fact]
    public void Changes_during_a_change_follow_it_and_each_page_comes_once()
    {
        TZLPageManager.Transition = new AFadeTransition(1);
        // The requests come at 0, .2, .4 and .6 seconds, all within the first one-second fade. The
        // repeated names add nothing, and C waits until B has entered.
        foreach (string name in new[] { "B", "B", "C", "C" })
        {
            TZLPageManager.Change(name);
            game.Wait(.2);
        }

        game.Wait(4);
        Assert.Equal("A leaves, A left, B enters, B entered, B leaves, B left, C enters, C entered", Told());
    }

    [Fact]
    public void A_singleton_that_no_scene_brought_is_made_once_and_not_again_after_its_end()
    {
        var lonely = Lonely.Instance;
        Assert.Same(lonely, Lonely.Instance);
        Assert.Equal($"[SINGLETON] {typeof(Lonely).FullName}", lonely.Name);

        lonely.Owner.Destroy();
        // After its end the singleton is not built anew: Instance gives something that no longer
        // exists, and a warning is logged.
        Assert.False(Lonely.Instance.Exists());
        Assert.Contains(game.TakeLog(), line => line.Kind == LogKind.Warning && line.Text.Contains("already destroyed"));
    }

    private sealed class Lonely : Singleton<Lonely>;
}
