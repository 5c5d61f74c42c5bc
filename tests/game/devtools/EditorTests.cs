/*
 * Works the level editor as a user would, by taps, typing and drags in a headless game, and
 * compares the board, the form fields and the files written below EditorFiles.Root. The
 * constructor opens the editor page, so each test begins there with no pack. Make adds a pack and
 * generates a board, Drag and Write change it, and Refused checks an alert and closes it. Several
 * tests also check that editing and test plays leave the player's own progress and the game's
 * content as they were.
 */
using Lexiglade.Devtools;
using Lexiglade.Puzzle;
using Lexiglade.Store;
using Newtonsoft.Json.Linq;
using Q7RModule.CommonLog;
using Tessel;

namespace Lexiglade.Tests.Devtools;

public sealed class EditorTests : IDisposable
{
    /// <summary>
    /// What the Path field holds until a test fills it, and so the folder below which saved packs
    /// land.
    /// </summary>
    private const string Set = "MASTER/001_NORMAL";

    private readonly Game game = Testing.Tester();

    public EditorTests() => game.Play("tap Editor", "until EditorPage", "wait 1");

    /// <summary>
    /// Looked up at each use, because a restart within a test replaces the page and its board. It
    /// needs the editor page to exist.
    /// </summary>
    private static EditorBoard Board => TZLPageManager.Find<EditorPage>()!.editorBoard;
    private static string Letters => Board.Builder.GetBoardAllWords();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_level_is_made_dragged_played_saved_and_loaded_and_the_player_keeps_all()
    {
        game.Play("open 0 2");
        // Finds one word of a real level first, so the player has a board in progress that a test
        // play could overwrite.
        game.Play($"find {Puzzle.Playing.Page.currLevel.answers[0]}", "wait 2", "page EditorPage", "wait 1.5");
        string kept = PlayersOwn();
        game.Play("tap \"Add Pack\"");
        // The clue is typed with a backslash and an n. The saved file holds a real line break in
        // that place, and loading turns it back into the two characters for the field.
        Fill("Name", "Pond", "Clue", @"IN\nWATER", "Size", "6", "Answers", "frog", "Reverse", "1");
        Generate();
        Assert.Matches("[02],R", Word("frog").Placement.ToString());

        // The keys are pressed while the word is held, and the release follows the last one.
        Drag(Word("frog").Index, new Point(1, 4), "w", "w", "w", "w", "q", "q", "e");
        Assert.Equal(("1,O", new Point(1, 4)), (Word("frog").Placement.ToString(), Word("frog").Index));
        // The number fields follow the board: the word asked for as a reversed one now lies on a
        // diagonal and reads forwards, so Reverse falls to 0 and Diagonal rises to 1.
        Assert.Equal(("0", "1"), (Field("Reverse"), Field("Diagonal")));
        // Spells hen along the top row out of filler cells. It is not an answer, and the play
        // below selects it before frog.
        foreach (var (x, letter) in "hen".Index())
            Write(new Point(x, 0), letter.ToString());

        game.Play("tap Canvas/Play", "until PlayPage", "cells 0 0 2 0", "wait 2", "cells 1 4 4 1");
        game.Play("until EditorPage", "wait 1", "tap Save");
        string letters = Letters;
        var file = JObject.Parse(Read($"{Set}/001_Pond/1.txt"));
        Assert.Equal(
            "author index clue size answers info indices board isHardLevel", string.Join(' ', file.Properties().Select(p => p.Name)));
        // A cell's index is its row times the size plus its column: (1, 4) on a board of 6 gives 4
        // * 6 + 1 = 25.
        Assert.Equal(("IN\nWATER", 25, letters), ((string?)file["clue"], (int)file["indices"]![0]!, (string?)file["board"]));
        // The comparison covers progress, the saved normal board and coins, so neither selecting
        // hen nor solving the level may have changed them.
        Assert.Equal(kept, PlayersOwn());

        // Nor is a test play an attempt that the next start would report.
        game.Play("pause");
        Assert.False(ClearInfoDataSerializer.HasSavedLog());

        game.Kill();
        // Nothing is typed between the restart and Load, so the editor must find the pack again
        // from what outlived the killed game.
        game.UntilFirstPage().Play("wait 1", "tap Editor", "until EditorPage", "wait 1", "tap Load");
        Assert.Equal((letters, @"IN\nWATER", "Pond"), (Letters, Field("Clue"), Field("Name")));
        game.Play("key escape", "until MainPage");
    }

    [Fact]
    public void Boosters_are_free_in_a_test_play_and_only_there()
    {
        game.Play("open 4 0", "page EditorPage", "wait 1.5");
        int[] owned = Owned();
        Make(5, "frog");
        game.Play("tap Canvas/Play", "until PlayPage", "wait 5", "tap Magic", "tap Foot/Board", "tap Foot/Answer");
        Assert.Equal(1, Puzzle.Playing.Page.playBoard.boardWordList[0].hintCount);
        // Three boosters were used and the hint count rose, yet coins and items must equal those
        // from before the test play.
        Assert.Equal(owned, Owned());

        // The counter-check: the same button in a real level does cost something, which also
        // proves that Owned notices a payment.
        game.Play("open 4 0", "tap Foot/Answer");
        Assert.NotEqual(owned, Owned());

        static int[] Owned() =>
            [.. new[] { "coin", Booster.Wand.Item, Booster.Magnifier.Item, Booster.Bulb.Item }.Select(item => Wallet.GetItemCount(item))];
    }

    [Fact]
    public void A_word_that_does_not_fit_waits_below_also_after_saving()
    {
        Make(4, "cat");
        Drag(Word("cat").Index, new Point(0, 0), "w", "w", "w", "q");
        // The differing case of CAT must not make it a new word. The cat already laid stays fixed,
        // and dog alone goes to the waiting shelf.
        Fill("Answers", "dog,CAT");
        game.Play("tap Correction");
        var shelf = SceneObject.FindAnywhere("Waiting")!.Children[0];
        // From (1, 0) dog would need cells that cat holds, so it springs back and stays unfixed.
        Drag(HeadlessHost.CenterOf(shelf), At(new Point(1, 0)));
        Assert.False(Word("dog").IsFixed);
        Refused("Canvas/Play", "Lay every answer");

        // Play refuses a board with a waiting word, but Save accepts it, and Load must bring back
        // which words were laid and which were not.
        game.Play("tap Save", "tap Load");
        Assert.Equal((true, false), (Word("cat").IsFixed, Word("dog").IsFixed));
        Drag(HeadlessHost.CenterOf(shelf), At(new Point(1, 3)));
        game.Host.Right(At(new Point(2, 3)));
        // On a board of 4, the cells (1, 3) to (3, 3) are the last three letters. The right click
        // on the middle one reverses dog, so the text ends in god.
        Assert.EndsWith("god", Letters);
    }

    [Fact]
    public void A_second_finger_turns_or_reverses_the_carried_word()
    {
        Make(5, "cat");
        var cat = Word("cat");
        game.Host.Press(At(cat.Index));
        // Generating may lay the word in various ways, so the placement is set by hand to give the
        // steps a known start. Each tap builds on the one before.
        cat.Placement = Placement.LeftToRight;
        // The two taps to the left of the carrying finger turn the word and keep O. The tap to the
        // right keeps the 2 and changes O to R.
        foreach (var (x, y, info) in new[] { (-50, -50, "3,O"), (-50, 50, "2,O"), (50, 0, "2,R") })
        {
            game.Host.Send(InputEvent.FingerDown(1, Input.PointerPosition + new Vector2(x, y)), InputEvent.FingerUp(1));
            Assert.Equal(info, cat.Placement.ToString());
        }
    }

    [Fact]
    public void A_refused_generate_changes_nothing_and_save_writes_the_real_size()
    {
        Make(5, "cat");
        string letters = Letters;
        // Each case is turned down for its own reason. Four words of three letters are 12 letters
        // for 9 cells. The last case has just enough cells, but on a board of 2 a diagonal word
        // crosses every row and column, so no straight word fits beside it.
        foreach (var (size, answers, why) in new[]
        {
            ("x", "cat", "Enter the board size"), ("9999", "cat", "20 at most"), ("5", "apple,,", "Enter the answers"),
            ("3", "frog", "longer than the board"), ("3", "cat,dog,owl,bee", "too small"), ("2", "ab,cd", "Change the values"),
        })
        {
            Fill("Size", size, "Answers", answers, "Order", "1", "Reverse", "0", "Diagonal", "1", "Diag. rev.", "0");
            Refused("Generator", why);
            Assert.Equal(letters, Letters);
        }

        game.Play("tap Save");
        // The form still says 2 from the last refused case, while the board on show has size 5.
        // The file must follow the board.
        Assert.Equal(5, (int)JObject.Parse(Read($"{Set}/001_name/1.txt"))["size"]!);
    }

    [Fact]
    public void What_may_not_be_saved_writes_nothing()
    {
        Refused("Save", "Load or add a pack");
        Refused("Load", "no PackData.txt");
        // This answer reads the same backwards, so a single placement already counts as finding it
        // twice.
        Make(5, "level");
        Assert.Contains(Board.Owner.GetAllBelow<EditorTile>(), tile => tile.Tone == EditorTile.OfRepeat);
        Refused("Save", "twice or more");
        Make(5, "frog");
        // Each bad value is replaced by a good one afterwards, so the next case can fail only for
        // its own field. The DAILY path is well formed, but it brings a further demand, that the
        // answer is found in the daily text.
        foreach (var (field, bad, good, why) in new[]
        {
            ("Answers", "cat,,dog,", "frog", "must all differ"), ("Reward", "x", "5", "reward"),
            ("Name", "x/../../../../..", "a", "folder"),
            ("Path", "../NORMAL", Set, "folder"), ("Path", @"..\NORMAL", Set, "folder"), ("Path", "A/DAILY", Set, "\"frog\" is missing"),
        })
        {
            Fill(field, bad);
            Refused("Save", why);
            Fill(field, good);
        }

        // Not even the folder may exist, so a refusal has to come before anything is created on
        // disk.
        Assert.False(Directory.Exists(Path.Combine(Run.DataFolder, "editor")));
    }

    [Theory]
    [InlineData("MASTER/002_DAILY", GAME_MODE.DAILY)]
    [InlineData("MASTER/003_EVENT", GAME_MODE.EVENT)]
    public void The_path_names_the_mode(string path, GAME_MODE mode)
    {
        game.Play("open 8 0", "page EditorPage", "wait 1.5");
        Fill("Path", path);
        game.Play("tap \"Add Pack\"");
        var list = SceneObject.FindAnywhere("Forms/Level")!.Get<Dropdown>()!;
        // The level list takes its length from the mode in the path, not from the pack just added.
        Assert.Equal(mode == GAME_MODE.DAILY ? 31 : Root.Data.events[0].levels.Length, list.Options.Count);
        Fill("Size", "5", "Answers", "frog", "Daily", @"A *Frog* sits\non a log");
        Generate();
        game.Play("tap Canvas/Play", "until PlayPage");
        Assert.Equal(mode, RoreZururo.gameMode);
        Assert.StartsWith($"bg_{mode}", Lexiglade.Shell.BgManager.Instance.Picture, StringComparison.OrdinalIgnoreCase);
        game.Play("solve", "until EditorPage", "wait 1", "tap Save", "alert", "expect no alert");
    }

    [Fact]
    public void The_games_chapters_are_edited_as_a_copy_and_saved_whole()
    {
        // The content object and the number of pooled contexts are noted first, to show later that
        // the editor neither replaced the game's data nor left contexts of its own behind.
        var (content, nodes) = (Root.Data, ContextPool.list.Count);
        string clue = content.packs[2].levels[3].clue;
        game.Play("tap LoadBinary", "key shift+up", "key shift+down", "key shift+down", "key right", "tap Forms/Level", "tap \"Option 2\"");
        game.Play("key shift+right");
        Assert.Equal(clue, Field("Clue"));
        Fill("Clue", "CHANGED");
        game.Play("tap Save", "tap SaveAll", "tap SaveAll");
        Assert.Same(content, Root.Data);
        Assert.Equal((clue, nodes), (content.packs[2].levels[3].clue, ContextPool.list.Count));
        // Folder and file names count from 1, so packs[2].levels[3] is saved as 4.txt in the
        // folder that starts with 003.
        Assert.Equal(16, (int)JObject.Parse(Read($"{Set}/003_{content.packs[2].name}/4.txt"))["index"]!);
        // Each of the two taps on SaveAll adds one line per level and one more, so the second
        // block goes below the first instead of replacing it.
        Assert.Equal(2 * (content.packs.Sum(pack => pack.levels.Length) + 1) + 2, Read("CSV/save.csv").Split('\n').Length);

        // A renamed pack keeps the levels that are not saved again.
        Fill("Name", "Other");
        game.Play("tap Save", "tap Load", "key shift+down", "key shift+down");
        Assert.Equal(content.packs[2].levels[0].board, Letters);
    }

    [Fact]
    public void Only_an_M_that_nothing_else_takes_merges()
    {
        Make(5, "frog");
        // With the clue field in focus, M is text. After the tap on a filler cell it is that
        // cell's letter. Only the third M, when nothing waits for text, writes Pack.txt.
        game.Play("tap Save", "tap Clue");
        TypeM();
        var filler = Board.Builder.Points.First(point => Board.Builder[point].IsFiller);
        game.Host.Tap(At(filler));
        Assert.NotNull(Input.TextArea);
        TypeM();
        Assert.Equal(('M', "m"), (Board.Builder[filler].Letter, Field("Clue")));
        Assert.False(File.Exists(Path.Combine(EditorFiles.Root, "MASTER/Pack.txt")));

        TypeM();
        Assert.Equal("frog", (string?)Assert.Single(JArray.Parse(Read("MASTER/Pack.txt"))[0]["levels"]!)["answers"]![0]);

        // A real key press arrives both as a key and as typed text, so both are sent. Either one
        // alone would miss a press that is taken twice.
        void TypeM() => game.Host.Send(InputEvent.KeyDown(Key.M), InputEvent.Typed("m"), InputEvent.KeyUp(Key.M));
    }

    [Fact]
    public void A_damaged_file_is_refused_or_shown_as_far_as_it_goes()
    {
        Make(5, "frog");
        game.Play("tap Save");
        string file = Path.Combine(EditorFiles.Root, Set, "001_name/1.txt");
        File.WriteAllText(file, "{\"size\":");
        Refused("Load", "1.txt cannot be read");
        // Each entry is damaged in its own way: a null answer, a placement of 9, indices outside
        // the 9 cells and a board of two letters. Load still gives 9 letters, drops the null and
        // leaves cat and dog unfixed.
        File.WriteAllText(file, """{"size":3,"answers":["cat",null,"dog"],"info":["9,O"],"indices":[-4,99],"board":"ca"}""");
        game.Play("tap Load");
        Assert.Equal((9, 2), (Letters.Length, Board.Builder.Words.Count(word => !word.IsFixed)));
    }

    /// <summary>
    /// The board holds answers in capitals. Single also fails the test when the word is missing or
    /// there twice.
    /// </summary>
    private static BuilderWord Word(string answer) => Board.Builder.Words.Single(word => word.Answer == answer.ToUpperInvariant());
    private static Vector2 At(Point cell) => View.WorldToScreen(Board.PlaceOf(cell));
    private static string Field(string name) => SceneObject.FindAnywhere($"Forms/{name}")!.Get<TextInput>()!.Value;
    private static string Read(string file) => File.ReadAllText(Path.Combine(EditorFiles.Root, file));

    private static string PlayersOwn() =>
        $"{Root.Data.gameData.ContextToJson()} {JsonWriter.Serialize(NormalBoard())} {Puzzle.Playing.Coins}";

    /// <summary>
    /// Sets the shared game mode before loading and leaves it at NORMAL, so a test that still needs
    /// the mode of a play must read it earlier.
    /// </summary>
    private static GameData NormalBoard()
    {
        RoreZururo.gameMode = GAME_MODE.NORMAL;
        return GameData.Load()!;
    }

    /// <summary>
    /// Takes names and texts in turn, so their number must be even; an odd one fails at pair[1].
    /// The ctrl+a selects the old text, so that typing replaces it.
    /// </summary>
    private void Fill(params string[] namesAndTexts)
    {
        foreach (string[] pair in namesAndTexts.Chunk(2))
            game.Play($"tap \"Forms/{pair[0]}\"", "key ctrl+a", $"type {pair[1]}");
    }

    private void Generate() => game.Play("tap Generator", "wait 0.1");

    /// <summary>
    /// Leaves the pack's name at what the editor gives it, so the saved level is found under
    /// 001_name.
    /// </summary>
    private void Make(int size, string answers)
    {
        game.Play("tap \"Add Pack\"");
        Fill("Size", $"{size}", "Answers", answers);
        Generate();
    }

    /// <summary>
    /// Closes the alert after reading it, since the next taps have to reach the editor again.
    /// </summary>
    private void Refused(string button, string why)
    {
        Assert.Contains(why, game.Play($"tap {button}", "wait 0.1", "alert"));
        game.Play("alert ok", "wait 0.5");
    }

    private void Write(Point cell, string letter)
    {
        game.Host.Tap(At(cell));
        game.Host.Type(letter);
    }

    private void Drag(Point from, Point to, params string[] keys) => Drag(At(from), At(to), keys);

    /// <summary>
    /// Moves before pressing the keys, so they act on the word at its target place, and releases
    /// last because that is what lays it down.
    /// </summary>
    private void Drag(Vector2 from, Vector2 to, params string[] keys)
    {
        game.Host.Press(from);
        game.Host.Move(to);
        game.Play([.. keys.Select(key => $"key {key}"), "release"]);
    }
}
