namespace Lexiglade.Device;

/// <summary>A fact or a tip. The banner shows the line, and the card shows the word and the text. Words in braces are emphasised.</summary>
public sealed record CardText(bool IsTip, string Pose, string Word, string Line, string Text)
{
    public string Heading => IsTip ? "A tip" : "Did you know?";
}

public sealed record RiddleText(string Answer, string Text);

/// <summary>The texts of all house ads, in the order of the file. The device stores how far each kind of ad has come.</summary>
public sealed class AdTexts
{
    private const string Service = "ads";

    private readonly List<CardText> cards = [];
    private readonly List<RiddleText> riddles = [];
    private readonly Places places = DeviceFile.Read<Places>(Service, read => read is { Banner: >= 0, Card: >= 0, Riddle: >= 0 });

    public AdTexts()
    {
        string[] lines = (Resources.Text("house-ads.txt") ?? "").Split('\n', StringSplitOptions.TrimEntries);
        foreach (var (i, line) in lines.Index())
        {
            string[] fields = line.Split('|', StringSplitOptions.TrimEntries);
            if (fields is ["fact" or "tip", var pose, var word, var brief])
                cards.Add(new CardText(fields[0] == "tip", pose, word, brief, string.Join('\n', lines.Skip(i + 1).Take(3))));
            else if (fields is ["riddle", var answer, var first, var second])
                riddles.Add(new RiddleText(answer, $"{first}\n{second}\nWhat am I?"));
        }
    }

    private sealed class Places
    {
        public int Banner { get; set; }
        public int Card { get; set; }
        public int Riddle { get; set; }
    }

    public static AdTexts Instance => Run.State<AdTexts>();

    public IReadOnlyList<CardText> Cards => cards;
    public IReadOnlyList<RiddleText> Riddles => riddles;

    public CardText NextForBanner() => Take(cards, places.Banner, next => places.Banner = next);

    /// <summary>Starts in the middle of the list, so that a card does not repeat the text of the banner below it.</summary>
    public CardText NextCard() => Take(cards, places.Card, next => places.Card = next, startsAt: cards.Count / 2);

    public RiddleText NextRiddle() => Take(riddles, places.Riddle, next => places.Riddle = next);

    private T Take<T>(List<T> all, int place, Action<int> moveTo, int startsAt = 0)
    {
        place %= all.Count;
        moveTo((place + 1) % all.Count);
        DeviceFile.Write(Service, places);
        return all[(startsAt + place) % all.Count];
    }
}
