using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Events;

/// <summary>How to play the weekend game, on three pages that a button or a swipe turns. Closes with true.</summary>
public sealed class WeekendTutorialPopup : TZLPopupHandler
{
    private const float LeastSwipe = 50;

    private HowToPages pages = null!;
    private SceneObject marker = null!, nextButton = null!, startButton = null!;
    private int currPage;

    /// <summary>Where the pointer was pressed. Null if this popup was not in front then.</summary>
    private Vector2? mousePosition;

    public static void Layout(SceneObject root) => root.Add<WeekendTutorialPopup>().Build();

    public override void OnWillEnter(object? param)
    {
        mousePosition = null;
        ShowPage(0);
    }

    protected override void OnClose() => Answer(true);

    protected override void OnUpdate()
    {
        if (Input.PointerDown && TZLPopupManager.CurrentPopup == this)
            mousePosition = Input.PointerPosition;

        if (!Input.PointerUp || mousePosition is not { } start)
            return;

        mousePosition = null;
        float travel = Input.PointerPosition.X - start.X;
        if (Math.Abs(travel) >= LeastSwipe)
            Turn(-Math.Sign(travel));
    }

    private static float MarkerX(int page) => 320 + page * 40;

    private void Turn(int by)
    {
        int page = Math.Clamp(currPage + by, 0, pages.Count - 1);
        if (page == currPage)
            return;

        ShowPage(page);
        TZLSound.Play("btn");
    }

    private void ShowPage(int page)
    {
        currPage = page;
        pages.Show(page);
        marker.Put(MarkerX(page), 872);
        startButton.Active = page == pages.Count - 1;
        nextButton.Active = !startButton.Active;
    }

    private void Build()
    {
        var panel = Dialog(240, 1040, "How to play").Owner;
        pages = new HowToPages(panel);
        for (int i = 0; i < pages.Count; i++)
            panel.Flat("Dot", 18, 18, Kit.Round, Color.Hex("#D8C08D")).Put(MarkerX(i), 872);

        marker = panel.Flat("Marker", 26, 26, Kit.Round, Tone.Leaf.Face).Owner;
        nextButton = panel.TextButton("Next", "Next", Tone.Leaf).Put(360, 950).OnClick(() =>
        {
            // A click during which the pointer has moved must not also count as a swipe.
            mousePosition = null;
            Turn(1);
        }).PressedByEnter().Owner;
        startButton = panel.TextButton("Start", "Got it", Tone.Marigold).Put(360, 950).OnClick(OnClose).PressedByEnter().Owner;
    }
}
