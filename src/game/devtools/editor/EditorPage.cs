/*
 * Runs the level editor: it shows a pack's levels in the fields and on the board, generates
 * boards, and starts a level for a trial. A click goes through OnButton and Try to ButtonAction,
 * which picks one action by the button's name. An action stops by throwing an EditorRefusal, which
 * Try turns into an alert. LoadPack sets packIndex and goes on to LoadLevel, so that the fields,
 * the dropdowns and the board follow the same choice. Generate outlives its click, and
 * isGenerating blocks the buttons until its board is there.
 */
using System.Globalization;
using Data;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Q7RPlatform.Core;
using Tessel;

namespace Lexiglade.Devtools;

/// <summary>The level editor for testers. Loads packs, lays out boards by hand or at random, plays them, and saves them.</summary>
/// <remarks>The editor works on copies. The player's chapters, progress and unfinished board never change.</remarks>
public sealed partial class EditorPage : TZLPageHandler
{
    private const string DefaultPath = "MASTER/001_NORMAL";
    private const float TextsHideFor = .3f;

    /// <summary>Larger numbers in the fields for the generator are reduced to this. Otherwise their sum could overflow.</summary>
    private const int MostWishes = 1_000_000;

    private List<Pack> packList = [];
    /// <summary>
    /// A list of its own, but with the same Level objects as the chosen pack.
    /// </summary>
    private List<Level> levelList = [];
    private int packIndex, levelIndex;

    /// <summary>The mode that a path has named last. The game forgets its own mode after each level that is tried.</summary>
    private GAME_MODE mode = GAME_MODE.NORMAL;

    private bool isGenerating;

    public EditorBoard editorBoard { get; private set; } = null!;

    /// <summary>
    /// Empty items stay in: "CAT,,DOG" gives three. Generator refuses them, while "Correction"
    /// filters them out.
    /// </summary>
    private string[] AnswerItems => answerText.Value.Split(',', StringSplitOptions.TrimEntries);

    public void OnButton(SceneObject button)
    {
        if (isGenerating)
            return;

        Try(() => ButtonAction(button.Name));
        TZLSound.Play("btn");
    }

    public override void OnWillEnter(object? param)
    {
        BgManager.Instance.Init();
        BgManager.Instance.InitEffect();
        RefreshTexts();
    }

    protected override void OnCreated() => filePathText.Value = DefaultPath;

    private static void Alert(string message) => Platform.SystemAlert("Error", message, "ok");
    /// <summary>
    /// Null for text that is no whole number or does not fit an int, so each caller picks its own
    /// fallback: -1 for the size, 0 for a wish.
    /// </summary>
    private static int? Integer(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : null;
    private static string Digits(int number) => number.ToString(CultureInfo.InvariantCulture);
    private static string[] NumbersUpTo(int count) => [.. Enumerable.Range(1, count).Select(Digits)];
    /// <summary>
    /// Writes each line break as a backslash and an n, so that the text fits a field of one line.
    /// WithLineBreaks turns them back, and a Windows line break then returns as a plain "\n".
    /// </summary>
    private static string OnOneLine(string? text) => text?.ReplaceLineEndings("\\n") ?? "";
    private static string WithLineBreaks(TextInput field) => field.Value.Replace("\\n", "\n", StringComparison.Ordinal);

    /// <summary>
    /// Catches refusals and file errors; other exceptions pass through. It covers what the action
    /// does before it returns, so Generator makes its checks before it starts the task.
    /// </summary>
    private static void Try(Action action)
    {
        try
        {
            ContextPool.Unlisted(action);
        }
        catch (Exception error) when (error is EditorRefusal or IOException or UnauthorizedAccessException)
        {
            Alert(error.Message);
        }
    }

    private void ButtonAction(string name)
    {
        Action? action = name switch
        {
            "Play" => Play,
            "Correction" => () => editorBoard.AnswerCorrection(AnswerItems.Where(answer => answer != "")),
            "Level" => () => LoadLevel(levelDropdown.Value),
            "Pack" => () => LoadPack(packDropdown.Value),
            "Load" => LoadFile,
            "LoadBinary" => LoadBinary,
            "Save" => SaveFile,
            "SaveAll" => SaveAll,
            "Generator" => Generator,
            "Add Pack" => AddPack,
            _ => null,
        };
        action?.Invoke();
    }

    /// <summary>Shows a pack and its first level.</summary>
    private void LoadPack(int index)
    {
        // packList must hold a pack here, because Math.Clamp throws if the upper limit is -1.
        packIndex = Math.Clamp(index, 0, packList.Count - 1);
        var pack = packList[packIndex];
        (packNameText.Value, rewardText.Value) = (pack.name, Digits(pack.reward));
        packDropdown.Options = NumbersUpTo(packList.Count);
        // Set silently, because Changed leads through OnButton back to LoadPack.
        packDropdown.SetSilently(packIndex);
        LoadLevel(0);
    }

    private void LoadLevel(int index)
    {
        levelList = [.. packList[packIndex].levels];
        // The inner Math.Max keeps the upper limit at 0 for a pack without levels, which then
        // shows a blank level that is not added to the pack. With 10 levels, index 12 becomes 9.
        levelIndex = Math.Clamp(index, 0, Math.Max(0, levelList.Count - 1));
        var level = levelList.ElementAtOrDefault(levelIndex) ?? new Level();
        (authorText.Value, clueText.Value, answerText.Value) = (level.author, OnOneLine(level.clue), string.Join(',', level.answers));
        (dailyText.Value, dailyNameText.Value) = (OnOneLine(level.daily), OnOneLine(level.dailyName));
        (boardSizeText.Value, isHardLevelCheck.IsOn) = (Digits(level.size), level.isHardLevel);
        levelDropdown.Options = NumbersUpTo(levelList.Count);
        levelDropdown.SetSilently(levelIndex);

        // Must come before SetEditorValue, which counts the words on the board.
        editorBoard.LoadLevel(level);
        SetEditorValue();
        valueText.Value = "Test";
        RefreshTexts();
    }

    private void AddPack()
    {
        TakeMode();
        // Before the pack is added, packList.Count is the index it will get. With 4 packs, the
        // count is asked for index 4, and LoadPack then opens index 4.
        var levels = Enumerable.Range(0, RoreZururo.GetPackLevelCount(packList.Count)).Select(_ => new Level());
        packList.Add(new Pack { name = "name", levels = [.. levels] });
        LoadPack(packList.Count - 1);
    }

    /// <summary>Shows how many words lie in each direction.</summary>
    private void SetEditorValue()
    {
        // Overwrites what the tester typed as wishes with the counts of the board.
        foreach (var (kind, field) in countTexts.Index())
            field.Value = Digits(editorBoard.Builder.Words.Count(word => BoardGenerator.ClassOf(word.Placement) == kind));
    }

    private void Generator()
    {
        int size = Integer(boardSizeText.Value) ?? -1;
        string[] answers = AnswerItems;
        if (size < 1)
            throw new EditorRefusal("Enter the board size.");
        if (size > EditorBoard.LargestSize)
            throw new EditorRefusal($"A board's size is {Digits(EditorBoard.LargestSize)} at most.");
        // The first unfit answer decides the message. An empty one is found too, because the
        // pattern rejects nothing but null.
        if (answers.FirstOrDefault(answer => answer == "" || answer.Length > size) is { } unfit)
            throw new EditorRefusal(unfit == "" ? "Enter the answers." : "An answer is longer than the board.");
        // Each letter counts as a cell of its own: six answers of 5 letters make 30, too many for
        // the 25 cells of size 5.
        if (answers.Sum(answer => answer.Length) > size * size)
            throw new EditorRefusal("The board is too small.");

        Generate(size, answers).Forget();
    }

    // Runs on a worker, because a million failed attempts take seconds.
    private async Task Generate(int size, string[] answers)
    {
        // The code up to the await still runs within the click, so the fields are read and the
        // buttons blocked before another click can come. Empty or negative wishes become 0.
        int[] wishes = [.. countTexts.Select(field => Math.Clamp(Integer(field.Value) ?? 0, 0, MostWishes))];
        var generator = new BoardGenerator(new Chance(Run.Random.Range(0, int.MaxValue)), wishes);
        var (before, ending) = (valueText.Value, Run.Ending);
        (isGenerating, valueText.Value) = (true, "Trying ...");
        var board = await Workers.Run(() => generator.Generate(size, answers, ending));
        (isGenerating, valueText.Value) = (false, board == null ? before : "Test");
        // No board was found. The old board and its counts stay, and valueText already has its
        // earlier text back.
        if (board == null)
        {
            Alert("Change the values.");
            return;
        }

        editorBoard.Take(board);
        SetEditorValue();
    }

    private void Play()
    {
        // Comes first, because the checks below depend on the mode that the path names.
        TakeMode();
        if (editorBoard.Builder.Words.Count == 0 || !editorBoard.Builder.IsAllFixed())
            throw new EditorRefusal("Lay every answer on the board first.");
        if (mode == GAME_MODE.DAILY)
            CheckPassage();

        var level = editorBoard.Builder.ToLevel();
        (level.clue, level.daily) = (WithLineBreaks(clueText), mode == GAME_MODE.DAILY ? WithLineBreaks(dailyText) : null);
        level.record = new Level.Record();
        TZLPageManager.Change(nameof(PlayPage), level);
    }

    private EditorFiles TakeMode()
    {
        var files = new EditorFiles(filePathText.Value);
        // A path that names no mode keeps the last one: after a DAILY path, it stays DAILY. The
        // game's own mode is set again each time.
        RoreZururo.gameMode = mode = files.Mode ?? mode;
        return files;
    }

    private void RefreshTexts()
    {
        // Ends a blink that is still running, which would otherwise show the texts too early. The
        // new blink covers the same three texts, so none stays hidden.
        StopRoutines();
        StartRoutine(Blink([clueText.Label, answerText.Label, dailyText.Label]));

        static IEnumerator<Wait> Blink(List<Text> texts)
        {
            texts.ForEach(text => text.Enabled = false);
            yield return Wait.Seconds(TextsHideFor);
            texts.ForEach(text => text.Enabled = true);
        }
    }
}
