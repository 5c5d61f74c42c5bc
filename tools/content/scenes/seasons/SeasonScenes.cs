namespace Lexiglade.Content.Scenes.Seasons;

/// <summary>
/// Close-up pictures for the daily puzzle, the weekend game, the events and the loading screen. Each is framed by near things at the top
/// corners, the sides and the foot, because letters and board cover the middle.
/// </summary>
internal static class SeasonScenes
{
    public static readonly (string Name, Action<Paper> Draw)[] All =
    [
        ("bg_daily_1", Winter.January), ("bg_daily_2", Winter.February), ("bg_daily_3", Spring.March), ("bg_daily_4", Spring.April),
        ("bg_daily_5", Spring.May), ("bg_daily_6", Summer.June), ("bg_daily_7", Summer.July), ("bg_daily_8", Summer.August),
        ("bg_daily_9", Autumn.September), ("bg_daily_10", Autumn.October), ("bg_daily_11", Autumn.November),
        ("bg_daily_12", Winter.December),
        ("bg_weekend_1", Feasts.Weekend),
        ("bg_event_1", Feasts.Eggs), ("bg_event_2", Feasts.Gifts), ("bg_event_3", Feasts.Letters),
        ("bg_event_4", Fairs.Pumpkins), ("bg_event_5", Fairs.Market), ("bg_event_6", Fairs.Harvest),
        ("bg_loading", Dawn.FirstLight),
    ];

    public static string Svg(Action<Paper> draw)
    {
        var paper = new Paper(Panorama.ViewBox);
        draw(paper);
        return paper.Svg();
    }

    /// <summary>
    /// Draws a frame on the left and mirrored on the right; the first argument maps x, the second tells which side it is.
    /// </summary>
    public static void BothSides(Action<Func<float, float>, bool> draw)
    {
        draw(x => x, false);
        draw(x => 720 - x, true);
    }

    /// <summary>Scatters small pieces; the same seed gives the same picture.</summary>
    public static void Scatter(int seed, int count, float x0, float y0, float x1, float y1, Action<float, float, Random> place)
    {
        var random = new Random(seed);
        for (int i = 0; i < count; i++)
            place(x0 + (x1 - x0) * random.NextSingle(), y0 + (y1 - y0) * random.NextSingle(), random);
    }
}
