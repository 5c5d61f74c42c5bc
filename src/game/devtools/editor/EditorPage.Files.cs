/*
 * Moves packs and levels between the editor's forms, the packs in memory and the text files of a
 * data set. Both ways of loading end in Show, which replaces packList and opens the first pack.
 * SaveFile checks the open level, copies the forms into it and writes that level and the pack
 * list. SaveAll and Merge instead write what packList already holds. A broken rule throws
 * EditorRefusal, in SaveFile before a folder is renamed or a file written.
 */
using Data;
using Lexiglade.Puzzle;

namespace Lexiglade.Devtools;

// Loads and saves levels, and checks them before they are saved.
public partial class EditorPage
{
    private const float ConfirmsFor = 2;

    /// <summary>The rows of the CSV file. Each "Save all" adds more.</summary>
    private readonly List<string[]> rowData = [];

    private void LoadFile() => Show(TakeMode().ReadPacks(RoreZururo.GetPackLevelCount));

    private void LoadBinary() => Show(new EditorFiles(filePathText.Value).ReadContent());

    private void Show(List<Pack> packs)
    {
        // An empty result throws before the assignment, so the packs loaded earlier stay in
        // packList.
        packList = packs.Count > 0 ? packs : throw new EditorRefusal("This data set has no packs.");
        LoadPack(0);
    }

    private void SaveFile()
    {
        var files = TakeMode();
        if (levelList.Count == 0)
            throw new EditorRefusal("Load or add a pack first.");
        if (mode == GAME_MODE.NORMAL)
            CheckRepeats();
        if (mode == GAME_MODE.DAILY)
            CheckPassage();

        string name = EditorFiles.Checked(packNameText.Value);
        int reward = Integer(rewardText.Value) ?? throw new EditorRefusal("Enter the reward as a whole number.");
        var pack = packList[packIndex];
        // Needs the old name, so it runs before pack.name changes. It also has to come before
        // WriteLevel, which would create the new folder, and then the old one would no longer be
        // moved.
        files.FollowRenaming(packIndex, pack.name, name);
        CopyFormsTo(levelList[levelIndex]);
        (pack.key, pack.name, pack.reward, pack.levels) = (Digits(packIndex), name, reward, [.. levelList]);
        files.WriteLevel(packIndex, pack, levelIndex);
        files.WritePackList(packList);
        Confirm("Saved").Forget();
    }

    // Shows a message only for a moment, because the tester may go on to change the level.
    private async Task Confirm(string done)
    {
        valueText.Value = done;
        await Wait.Seconds(ConfirmsFor);
        // A message that came up during the wait differs from this one and is left standing.
        if (valueText.Value == done)
            valueText.Value = "Test";
    }

    private void CopyFormsTo(Level level)
    {
        var laid = editorBoard.Builder.ToLevel();
        (level.size, level.board) = (laid.size, laid.board);
        (level.answers, level.info, level.indices) = (laid.answers, laid.info, laid.indices);
        (level.author, level.clue, level.isHardLevel) = (authorText.Value, WithLineBreaks(clueText), isHardLevelCheck.IsOn);
        // Counts from 1 through all packs. With 20 and 30 levels in the first two packs, the level
        // at levelIndex 4 of the third gets 1 + 50 + 4 = 55.
        level.index = 1 + packList.Take(packIndex).Sum(pack => pack.levels.Length) + levelIndex;
        // WriteLevel leaves out members that are null, so an empty field puts no entry in the
        // file.
        level.daily = dailyText.Value == "" ? null : WithLineBreaks(dailyText);
        level.dailyName = dailyNameText.Value == "" ? null : WithLineBreaks(dailyNameText);
    }

    private void CheckRepeats()
    {
        if (AnswerItems.Distinct().Count() < AnswerItems.Length)
            throw new EditorRefusal("The answers must all differ.");
        if (editorBoard.Builder.CheckOverlap().Count > 0)
            throw new EditorRefusal("An answer occurs twice or more on the board.");
    }

    private void CheckPassage()
    {
        var answers = editorBoard.Builder.Words.Select(word => word.Answer.ToLowerInvariant());
        // Each answer must stand between asterisks in the passage, in any case: "cat" is found in
        // "*Cat*" but not in "*cats*".
        if (answers.FirstOrDefault(answer => !dailyText.Value.Contains($"*{answer}*", StringComparison.OrdinalIgnoreCase)) is { } missing)
            throw new EditorRefusal($"\"{missing}\" is missing.");
    }

    /// <summary>Writes all levels of all packs, but without changes on the board that "Save" has not taken over yet.</summary>
    private void SaveAll()
    {
        // An empty list would replace the list in the folder.
        if (packList.Count == 0)
            throw new EditorRefusal("Load or add a pack first.");

        var files = new EditorFiles(filePathText.Value);
        rowData.Add(["Level", "Vertical Count", "Horizontal Count"]);
        foreach (var (i, pack) in packList.Index())
        {
            foreach (var (j, level) in pack.levels.Index())
            {
                string info = string.Concat(level.info);
                rowData.Add([$"pack{Digits(i)}.levels{Digits(j)}", Digits(info.AsSpan().Count('2')), Digits(info.AsSpan().Count('0'))]);
                files.WriteLevel(i, pack, j);
            }
        }

        // Comes after all levels, so if writing one of them throws, the old CSV file and pack list
        // remain.
        EditorFiles.WriteCsv(rowData);
        files.WritePackList(packList);
        Confirm("All saved").Forget();
    }

    /// <summary>Writes all packs into one file. Removes their empty levels, also in memory.</summary>
    private void Merge()
    {
        var files = new EditorFiles(filePathText.Value);
        // Changes only the packs in memory; the separate level files keep their numbers and
        // content.
        foreach (var pack in packList)
            pack.levels = [.. pack.levels.Where(level => level.answers.Length > 0)];

        if (files.WriteMerged(packList))
            Confirm("Merged").Forget();
    }
}
