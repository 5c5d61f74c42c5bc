namespace Lexiglade.Gallery;

/// <summary>Lays a page of the gallery out as places with captions, three in a row.</summary>
internal static class Exhibits
{
    private const int PerRow = 3;
    private const float Width = 228, Height = 236, FirstRow = 450;

    /// <summary>Adds the next place, and returns the square above its caption.</summary>
    public static SceneObject Exhibit(this SceneObject shelf, string caption)
    {
        var (row, column) = Math.DivRem(shelf.Children.Count, PerRow);
        var place = shelf.Child(caption).At((column - 1) * Width, FirstRow - row * Height);
        place.Child("Caption").At(0, -108).Add(new Text { Value = caption, FontSize = 20, Color = Color.Hex("#0F4B3F") });
        return place.Child("Exhibit").Sized(170, 170);
    }

    /// <summary>A plain ground over the whole window, with an empty shelf on it.</summary>
    public static SceneObject Shelf(this SceneObject page)
    {
        page.Child("Ground").Add(new Fill { CoversWindow = true, Gradient = new Gradient(Color.Hex("#E8F6E4"), Color.Hex("#A9D6B4")) });
        return page.Child("Shelf");
    }

    /// <summary>Sways between 0 and 1 for as long as the page is awake.</summary>
    public static void Swing(this SceneObject exhibit, Action<float> show) => exhibit.Add(new Swinging(show));

    /// <summary>Plays when the page opens, and again on every click.</summary>
    public static void Plays(this SceneObject exhibit, Action play)
    {
        exhibit.Add<Button>().Clicked += _ => play();
        play();
    }

    private sealed class Swinging(Action<float> show) : Component
    {
        protected override void OnUpdate() => show(.5f + .5f * (float)Math.Sin(Ambient.Time));
    }
}
