/*
 * Runs the level tool on an editable copy of the authored texts and checks what it refuses, what
 * it accepts and which boards it makes. Most tests replace one line, found by its beginning, and
 * build. A refusal must name file, line and reason and leave no built content. The last tests
 * compare boards with the content that the game itself loads, so they need a running game.
 */
using Lexiglade.Puzzle;

namespace Lexiglade.Tests.Puzzle;

public class LevelToolTests
{
    private const string FirstChapter = "levels/01-first-light.txt";
    private const string FourthChapter = "levels/04-tree-house.txt";
    private const string March = "daily/03-march.txt";

    /// <summary>
    /// A level line holds a key, size/directions, a clue and the answers, each with an optional
    /// place such as 2O8: axis, way and first cell. GUM=2O2 fails on a board of 4, since its cells
    /// 2, 3 and 4 run past the row's end. GUM WEB FOX LIP has twelve different letters for nine
    /// cells. On the board of 5, the G of GLUE (cell 10), the U of DUET (6) and the M of ARMOR (2)
    /// form a second GUM on a diagonal. In the last case cells 8, 4 and 0 read as a word that no
    /// answer contains.
    /// </summary>
    [Theory]
    [InlineData("x 4/2 | OOPS", "not a level")]
    [InlineData("Bad_Key 4/2 | OOPS | GUM WEB", "the key Bad_Key must be")]
    [InlineData("cats-day 4/2 | OOPS | GUM WEB", "the key level.cats-day also stands at 01-first-light.txt:5")]
    [InlineData("x 11/2 | OOPS | GUM WEB", "the size is 3 to 10")]
    [InlineData("x 4/3 | OOPS | GUM WEB", "the directions are 2, 4 or 8")]
    [InlineData("x 4/2 |   | GUM WEB", "the clue is missing")]
    [InlineData("x 4/2 | Oops | GUM WEB", "capitals")]
    [InlineData("x 4/2 | IT IS ILL, IT IS ILL, IT IS ILL | GUM WEB", "31 characters")]
    [InlineData("x 4/2 | WWWWWWWWWWWWWWWWWWWWWWWWWWWW | GUM WEB", "wide on the screen")]
    [InlineData("x 10/8 | OOPS | GUM BUTTERFLY STRAWBERRY LIGHTHOUSE PLAYGROUND BASKETBALL", "too small to read")]
    [InlineData("x 4/2 | OOPS ☃ | GUM WEB", "the font cannot draw")]
    [InlineData("x 4/2 | SO MANY WEBS! | GUM WEB", "WEB stands in its clue")]
    [InlineData("x 4/2 | A CAT'S BUSY DAY! | GUM WEB", "the clue A CAT S BUSY DAY also stands at")]
    [InlineData("x 4/2 | OOPS | GUM GUM", "GUM stands twice")]
    [InlineData("x 4/2 | OOPS | GUM MUGS", "GUM can be read inside MUGS")]
    [InlineData("x 4/2 | OOPS | GUM EYE", "EYE reads the same backwards")]
    [InlineData("x 4/2 | OOPS | GUM HONEY", "HONEY is longer than the board")]
    [InlineData("x 4/2 | OOPS | GUM OX", "3 to 10 letters")]
    [InlineData("x 4/2 | OOPS | GUM WEBZ", "WEBZ is not in the word list")]
    [InlineData("x 4/2 | OOPS | GUM WONT", "WONT has no definition")]
    [InlineData("x 4/2 | OOPS | GUM JERK", "JERK is a blocked word")]
    [InlineData("x 4/2 | OOPS | GUM=4O0 WEB", "a place is an axis")]
    [InlineData("x 4/2 | OOPS | GUM=2O2 WEB", "do not fit")]
    [InlineData("x 3/2 | OOPS | GUM WEB FOX LIP", "do not fit")]
    [InlineData("x 5/2 | OOPS | GUM=2O20 GLUE=2O10 DUET=2O5 ARMOR=2O0", "GUM can be read in more than one place")]
    [InlineData("x 4/2 | OOPS | SEED=2O8 EAT=2O4 BOX=2R0", "spell a blocked word")]
    public void A_faulty_level_is_refused_with_file_line_and_reason(string line, string reason) =>
        AssertRefused(FirstChapter, "sticky ", line, reason);

    /// <summary>
    /// These lines are well formed, and break a rule that depends on their chapter, level number or
    /// date. Asterisks do not count towards a passage's length: "The March wind is ill, it is ill,
    /// it is ill." has 44 characters without them.
    /// </summary>
    [Theory]
    [InlineData(FirstChapter, "fox-meets-you ", "fox-meets-you 3/8 | TWO NEW FRIENDS | FOX YOU", "the tutorial's hand")]
    [InlineData(FourthChapter, "squirrel-bank ", "x 6/4 | OOPS | SEED CONE", "a coin level has three answers")]
    [InlineData(FourthChapter, "squirrel-bank ", "x 6/4 ! | OOPS | SEED CONE PECAN", "level 26 cannot be hard")]
    [InlineData("levels/03-stillwater.txt", "floating ", "x 4/4 | OOPS | ICE LOG OIL LILY", "5 spare letters")]
    [InlineData("levels/27-the-last-petal.txt", "animal-verbs ", "x 6/8 | OOPS | DUCK FOX", "no answer under four letters")]
    [InlineData(March, "03-02 ", "04-02 | 7/4 | Trying On | OOPS", "04-02 stands where 03-02 belongs")]
    [InlineData(March, "03-02 ", "03-02 | 7/4 | Baba Marta | OOPS", "BABA MARTA also stands at")]
    [InlineData(March, "The March *wind*", "The March *wind tried each hat", "an asterisk without its partner")]
    [InlineData(March, "The March *wind*", "The March *wind*, MMMMMMMMMMMMMMMMMMMMMM", "wide on the screen")]
    [InlineData(March, "The March *wind*", "The March *wind* is ill, it is ill, it is ill.", "44 characters")]
    [InlineData(March, "The March *wind*", "The March *wind*’s hat", "plain ASCII")]
    [InlineData(FirstChapter, "chapter ", "chapter First ☃", "the font cannot draw")]
    [InlineData("definitions/a.txt", "acorn ", "acorn | The nut of an oak.", "not a definition")]
    public void What_breaks_the_rules_of_its_place_is_refused(string file, string beginning, string line, string reason) =>
        AssertRefused(file, beginning, line, reason);

    [Theory]
    [InlineData(FirstChapter, "sticky ", "3 levels, not 4")]
    [InlineData("events/2-summer.txt", "summer-pockets ", "0 levels, not 1")]
    [InlineData(March, "03-31 ", "30 days, not 31")]
    [InlineData(FirstChapter, "reward ", "the line \"reward COINS\" is missing")]
    public void A_pack_that_lacks_a_line_is_refused(string file, string beginning, string reason)
    {
        using var content = new ContentCopy();
        content.Replace(file, beginning, "");
        Assert.Contains($"{Path.GetFileName(file)}(1): error: {reason}", content.Build());
    }

    /// <summary>
    /// The guides are read from the repository itself, so an example that no longer satisfies the
    /// tool fails here. Single also demands that a guide shows the level exactly once.
    /// </summary>
    [Theory]
    [InlineData("../README.md")]
    [InlineData("FORMAT.md")]
    public void The_level_that_a_guide_shows_can_be_built(string guide)
    {
        using var content = new ContentCopy();
        string example = File.ReadLines(ContentCopy.Original(guide)).Single(line => line.TrimStart().StartsWith("wet-paths"));
        content.Replace("levels/05-rainbow-falls.txt", "wobbly ", example);
        Assert.Equal("", content.Build());
    }

    /// <summary>
    /// One level gives way to another, one gets a new clue, and one chapter file gets a name that
    /// sorts later. Boards that depended on a level's position, its neighbours or its clue would
    /// change.
    /// </summary>
    [Fact]
    public void Replacing_moving_and_rewording_levels_changes_no_other_board_and_no_key()
    {
        using var game = BareGame.Start();
        using var content = new ContentCopy();
        content.Replace(FirstChapter, "sticky ", "new-one 4/2 | OOPS | GUM WEB");
        content.Replace(FirstChapter, "cats-day ", "cats-day 4/2 | ANOTHER CLUE | PURR NAP EAT");
        content.Move("levels/10-windmill-way.txt", "levels/20b-windmill-way.txt");
        Assert.Equal("", content.Build());

        // Ties each board to its level key and pack key, so that a changed key shows up just like
        // a changed board.
        static IEnumerable<string> Boards(Data.Root root) => root.packs.Concat(root.daily).Concat(root.events)
            .SelectMany(pack => pack.levels, (pack, level) => $"{level.key} in {pack.key}: {level.board}");
        // Except lists what the game has and the edited build lacks. The board of "new-one" is
        // therefore not reported, and the replaced "sticky" must be the only loss.
        Assert.StartsWith("Progress.level.sticky ", Assert.Single(Boards(Root.Data).Except(Boards(content.Built()!))));
    }

    /// <summary>A board that changes with an update, or from one machine to the next, costs players the levels they have begun.</summary>
    [Fact]
    public void A_line_makes_the_same_board_everywhere()
    {
        using var game = BareGame.Start();
        // The first level of the third chapter has 6 x 6 = 36 letters. Comparing them all catches
        // a different filler as well as a moved answer.
        Assert.Equal("skmueogrslkasaadnschippowsieainehpso", Root.Data.packs[2].levels[0].board);
    }

    /// <summary>
    /// Place and reason must stand in the same message, because one bad line can cause several
    /// complaints. A single error is enough to withhold the whole content.
    /// </summary>
    private static void AssertRefused(string file, string beginning, string line, string reason)
    {
        using var content = new ContentCopy();
        int number = content.Replace(file, beginning, line);
        string place = $"{Path.GetFileName(file)}({number}): error: ";
        Assert.Contains(content.Build().Split('\n'), complaint => complaint.Contains(place) && complaint.Contains(reason));
        Assert.Null(content.Built());
    }
}
