/*
 * Checks what the preference store still holds after a restart, a close, a kill, a lock or damage
 * to its files. A test sets values through the static Preferences, ends the run in one of these
 * ways, and reads the values again in the run that follows. Many tests use Pay, which sets two
 * keys that must agree afterwards, so a half-written step shows as an unequal pair. Others go
 * around the store and change its database, its log or its copy directly, mostly after the run
 * that had them open has ended.
 */
using Microsoft.Data.Sqlite;

namespace Lexiglade.Engine.Tests;

public sealed class PreferenceTests : IDisposable
{
    /// <summary>
    /// SQLite appends this to the database's name for its write-ahead log. Fresh commits may stand
    /// only there, so a test that carries a live store elsewhere has to take both files.
    /// </summary>
    private const string LogEnding = "-wal";

    private readonly HeadlessHost host = new HeadlessHost().Start();

    public void Dispose() => host.Dispose();

    private string StoreFile => Path.Combine(host.DataFolder, PreferenceFile.FileName);

    /// <summary>
    /// Works through its own connection, so the store's own code does not see the change. Without
    /// pooling, disposing really closes the file; a pooled connection would keep it open and could
    /// block the start or overwrite that follows.
    /// </summary>
    private void Execute(string sql)
    {
        using var other = new SqliteConnection($"Data Source={StoreFile};Pooling=false");
        other.Open();
        using var command = new SqliteCommand(sql, other);
        command.ExecuteNonQuery();
    }

    /// <summary>Reads a file that the store has open.</summary>
    private static byte[] Read(string path)
    {
        // The store holds the file open for writing, so this open has to allow other writers or it
        // could be refused.
        using var stream = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        byte[] bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }

    /// <summary>
    /// The action runs when coins is already new and paid still old. A test puts a save, a kill or
    /// more data there to see whether the two halves are kept or lost together.
    /// </summary>
    private static void Pay(int coins, Action between)
    {
        Preferences.Set("coins", coins);
        between();
        Preferences.Set("paid", coins);
    }

    [Fact]
    public void Each_kind_comes_back_exactly_and_only_as_itself()
    {
        Preferences.Set("whole", int.MinValue);
        Preferences.Set("real", .1f);
        // SQLite turns a NaN into NULL when it is bound as a number, so this value cannot come
        // back by the plain way.
        Preferences.Set("odd", float.NaN);
        Preferences.Set("text'; --", "12\0 \u00e4\U0001F98A");
        // Half of a surrogate pair has no UTF-8 form. It is not read back; the test asks only that
        // the entries around it survive.
        Preferences.Set("half a fox", "\uD83E");
        Preferences.Set("empty", "");
        Preferences.Set("changed", 1);
        Preferences.Set("changed", "1");
        host.Restart();
        Assert.Equal((StoreCondition.Sound, int.MinValue), (Preferences.Condition, Preferences.Get("whole", 0)));
        // Tuples compare floats with Equals, for which NaN equals NaN; the == operator would say
        // they differ.
        Assert.Equal((.1f, float.NaN), (Preferences.Get("real", 0f), Preferences.Get("odd", 0f)));
        Assert.Equal("12\0 \u00e4\U0001F98A", Preferences.Get("text'; --", ""));
        Assert.Equal("", Preferences.Find("empty"));
        // Asking for another kind than the stored one gives the fallback: "changed" is text by
        // now, so as an int it gives 7, and the int "whole" gives 7f as a float.
        Assert.Equal((7, 7f, "1"), (Preferences.Get("changed", 7), Preferences.Get("whole", 7f), Preferences.Get("changed", "")));
    }

    [Fact]
    public void A_kill_keeps_what_was_saved_and_loses_a_payout_together_with_its_mark()
    {
        for (int i = 1; i <= 300; i++)
        {
            Pay(i, () => { });
            Preferences.Save();
        }

        host.Wait(2.99);
        // The kill falls between the halves, with coins at 999 and paid still at 300. Neither 999
        // may reach the file, so both must read 300.
        SceneObject.Create("payer").Add(new Probe { Update = () => Pay(999, host.Run.Kill) });
        host.Step();
        host.Kill();
        Assert.Equal((300, 300), (Preferences.Get("coins", 0), Preferences.Get("paid", 0)));
    }

    [Fact]
    public void Saves_can_be_held_until_payout_and_mark_are_both_set()
    {
        // The save that Pay asks for between its halves is held until the scope ends, when both
        // are 5.
        using (Preferences.SaveTogether())
            Pay(5, Preferences.Save);

        using (Preferences.SaveTogether())
        {
            Pay(6, Preferences.Save);
            // The run dies before the scope ends, so the held save of 6 is not made and the pair
            // from the first scope remains.
            host.Run.Kill();
        }

        host.Kill();
        Assert.Equal((5, 5), (Preferences.Get("coins", 0), Preferences.Get("paid", 0)));
    }

    /// <summary>
    /// Nothing here calls Save. Five seconds or a pause must write the 1 by themselves, and a close
    /// must also take in the 2 that the quit listener sets. A kill inside that listener comes
    /// before any write, so even the 1 is gone and both keys give their fallback of 0.
    /// </summary>
    [Theory]
    [InlineData("time", 1)]
    [InlineData("pause", 1)]
    [InlineData("quit", 2)]
    [InlineData("kill in a quit listener", 0)]
    public void Unsaved_changes_are_written_in_time(string how, int kept)
    {
        Pay(1, () => { });
        SceneObject.Create("payer").Add(new Probe { Quit = () => Pay(2, how == "quit" ? () => { } : host.Run.Kill) });
        if (how == "time")
            host.Wait(5);
        else if (how == "pause")
            host.Run.Pause(true);
        else
            host.Run.Close();

        host.Kill();
        Assert.Equal((kept, kept), (Preferences.Get("coins", 0), Preferences.Get("paid", 0)));
    }

    [Fact]
    public void The_files_as_they_are_at_any_moment_of_writing_hold_a_whole_step()
    {
        Pay(1, () => { });
        Preferences.Save();
        // Marks where the first step ends in the log, so that the cuts below fall inside the
        // second one.
        long whole = new FileInfo(StoreFile + LogEnding).Length;
        // The long filler spreads the second step over several pages of the log. Cut 100 bytes
        // into it or one byte before its end, it has no complete commit and the pair reads 1; only
        // the full length gives 2.
        Pay(2, () => Preferences.Set("filler", new string('x', 20_000)));
        Preferences.Save();

        // A process killed in the middle of a write leaves a log that is cut off somewhere.
        byte[] file = Read(StoreFile), log = Read(StoreFile + LogEnding);
        foreach (var (length, kept) in new[] { (whole + 100, 1), (log.Length - 1L, 1), (log.Length, 2) })
        {
            using var next = new HeadlessHost();
            File.WriteAllBytes(Path.Combine(next.DataFolder, PreferenceFile.FileName), file);
            File.WriteAllBytes(Path.Combine(next.DataFolder, PreferenceFile.FileName + LogEnding), log[..(int)length]);
            next.Start();
            Assert.Equal((kept, kept), (Preferences.Get("coins", 0), Preferences.Get("paid", 0)));
        }
    }

    [Fact]
    public void After_a_kill_no_damaged_or_missing_log_costs_more_than_the_last_minute()
    {
        // The sizes of SQLite's log: a head of 32 bytes, then frames that each have 24 bytes of
        // their own before one page of 4096.
        const int Levels = 60, LogHead = 32, Frame = 24 + 4096;
        for (int level = 0; level < Levels; level++)
        {
            Preferences.Set($"level {level}", new string('x', 500));
            // Each save happens before paid is set, so the pair is not compared here. The last
            // round leaves coins at 59, which is Levels - 1.
            Pay(level, Preferences.Save);
        }

        // Lets more than a minute pass, so the sixty levels must no longer depend on the log. The
        // five payouts after it may be lost with it.
        host.Wait(61);
        for (int i = 0; i < 5; i++)
            Pay(1000 + i, Preferences.Save);

        byte[] file = Read(StoreFile), log = Read(StoreFile + LogEnding);
        // Starts at byte 16, inside the log's head, and moves on by one frame, so each later place
        // hits one frame: 4136 lies in the first, 8256 in the second. The bound is one frame
        // beyond the end, which gives a last round without a log.
        for (int place = LogHead / 2; place < log.Length + Frame; place += Frame)
        {
            using var next = new HeadlessHost();
            File.WriteAllBytes(Path.Combine(next.DataFolder, PreferenceFile.FileName), file);
            if (place < log.Length)
            {
                byte[] damaged = [.. log];
                damaged[place] ^= 1;
                File.WriteAllBytes(Path.Combine(next.DataFolder, PreferenceFile.FileName + LogEnding), damaged);
            }

            next.Start();
            Assert.Equal(Levels, Preferences.Keys.Count(key => key.StartsWith("level ", StringComparison.Ordinal)));
            Assert.True(Preferences.Get("coins", 0) >= Levels - 1 && Preferences.Condition == StoreCondition.Sound, $"at {place}");
        }
    }

    [Theory]
    [InlineData(true, StoreCondition.Restored, 150)]
    [InlineData(false, StoreCondition.Sound, 0)]
    public void A_missing_file_is_replaced_by_its_copy_and_an_empty_folder_begins_anew(bool hasCopy, StoreCondition found, int coins)
    {
        Preferences.Set("coins", 150);
        host.Restart();
        host.Run.Close();
        File.Delete(StoreFile);
        // With the database gone, a log left beside it belongs to nothing. It must not be played
        // into the file restored from the copy, and the last assertion finds it under the damaged
        // name instead.
        if (hasCopy)
            File.WriteAllText(StoreFile + LogEnding, "of another file");
        else
            File.Delete(StoreFile + ".copy");

        host.Start();
        Assert.Equal((found, coins), (Preferences.Condition, Preferences.Get("coins", 0)));
        Assert.Equal(hasCopy, File.Exists(StoreFile + ".damaged-1" + LogEnding));
    }

    [Fact]
    public void Deleting_all_is_kept_like_any_change()
    {
        Pay(1, Preferences.Save);
        // The deletion and the new key after it are kept in their order: the old pair is gone and
        // "fresh" is not deleted with it.
        Preferences.DeleteAll();
        Preferences.Set("fresh", 1);
        host.Restart();
        Assert.Equal(["fresh"], Preferences.Keys);
    }

    [Fact]
    public void A_damaged_file_is_moved_aside_and_a_fresh_one_begins()
    {
        host.Run.Close();
        File.WriteAllText(StoreFile, new string('?', 5000));
        host.Start();
        Preferences.Set("fresh", 1);
        host.Restart();
        Assert.Equal(["fresh"], Preferences.Keys);
        Assert.Contains("damaged", Assert.Single(host.LogLines).Text);
        // The unreadable content is kept under another name, so it can still be looked at or
        // rescued.
        Assert.StartsWith("???", File.ReadAllText(StoreFile + ".damaged-1"));
    }

    [Fact]
    public void No_flipped_bit_of_the_files_structure_costs_more_than_one_entry_or_stops_the_saving()
    {
        // Two hundred values of 40 letters need at least 8000 bytes, so the table cannot fit in
        // one page and has inner structure that can be hit.
        const int Entries = 200, Page = 4096;
        for (int i = 0; i < Entries; i++)
            Preferences.Set($"level {i}", new string('x', 40));

        host.Restart();
        host.Run.Close();
        byte[] sound = File.ReadAllBytes(StoreFile), copy = File.ReadAllBytes(StoreFile + ".copy");

        // The file's header, the table's definition, and the heads of the first pages.
        int[] places = [.. Enumerable.Range(0, 110), .. Enumerable.Range(Page - 130, 150), .. Enumerable.Range(2 * Page, 20)];
        foreach (int place in places)
        {
            byte[] damaged = [.. sound];
            // The flipped bit changes with the place: at 10 it is bit 2, which has the value 4.
            damaged[place] ^= (byte)(1 << place % 8);
            File.WriteAllBytes(StoreFile, damaged);
            // The sessions of the round before may have replaced the copy, so each round puts back
            // the same pair of files.
            File.WriteAllBytes(StoreFile + ".copy", copy);
            host.Start();
            Preferences.Set("place", place);
            host.Restart();
            // A sound store holds 201 keys here, the levels and "place", so at least 200 allows
            // for one lost entry. Reading "place" back proves that saving still works.
            Assert.True(Preferences.Keys.Count >= Entries && Preferences.Get("place", -1) == place, $"at {place}: {Preferences.Condition}");
            host.Run.Close();
        }
    }

    [Fact]
    public void No_flipped_bit_of_an_entry_changes_it_even_after_the_very_first_session()
    {
        Preferences.Set("coins", 5000);
        Preferences.Set("time", .1f);
        Preferences.Set("wallet", "[150]");
        // Closed after its first session without a restart, so the copy must already exist by now.
        host.Run.Close();
        byte[] sound = File.ReadAllBytes(StoreFile), copy = File.ReadAllBytes(StoreFile + ".copy");

        // The entries lie at the end of their page.
        for (int place = sound.Length - 56; place < sound.Length; place++)
        {
            byte[] damaged = [.. sound];
            damaged[place] ^= (byte)(1 << place % 8);
            File.WriteAllBytes(StoreFile, damaged);
            File.WriteAllBytes(StoreFile + ".copy", copy);
            host.Start();
            Assert.Equal<object?>([5000, .1f, "[150]"], [Preferences.Find("coins"), Preferences.Find("time"), Preferences.Find("wallet")]);
            host.Run.Close();
        }
    }

    /// <summary>
    /// A pause makes a copy, and from it the wallet comes back whole. Pause(false) on a run that
    /// was not paused makes none, so the changed wallet is dropped and reads as its fallback, while
    /// level keeps its 26.
    /// </summary>
    [Theory]
    [InlineData(true, StoreCondition.Restored, "[150]")]
    [InlineData(false, StoreCondition.Lost, "")]
    public void A_killed_game_has_the_copy_of_its_last_pause_or_else_its_sound_entries(bool paused, StoreCondition found, string wallet)
    {
        Preferences.Set("level", 26);
        Preferences.Set("wallet", "[150]");
        Preferences.Save();
        host.Run.Pause(paused);
        host.Run.Kill();
        // Changes the value but not its checksum, as damage on the disk would.
        Execute("UPDATE entries SET value = '[050]' WHERE key = 'wallet'");
        host.Start();
        Assert.Equal((found, 26, wallet), (Preferences.Condition, Preferences.Get("level", 0), Preferences.Get("wallet", "")));

        // The start above has already dealt with the damage, so the next one must find a sound
        // store and not report it again.
        host.Kill();
        Assert.Equal((StoreCondition.Sound, 26), (Preferences.Condition, Preferences.Get("level", 0)));
    }

    [Fact]
    public void Damage_in_the_middle_of_a_session_does_not_reach_the_copy()
    {
        Preferences.Set("coins", 150);
        host.Restart();
        Preferences.Set("level", 26);
        // Coins is damaged while the run is open, and the restart closes that run. Had the close
        // copied the file as it stood, 22 would have replaced the good 150.
        Execute("UPDATE entries SET value = 22 WHERE key = 'coins'");
        host.Restart();
        Assert.Equal((StoreCondition.Restored, 150), (Preferences.Condition, Preferences.Get("coins", 0)));
    }

    [Fact]
    public void Entries_from_before_the_checksums_are_taken_as_they_are()
    {
        host.Run.Close();
        // The rows have a key, a number for the kind and a value, but no checksum. A missing
        // checksum must not count as damage; here kind 0 reads as an int and kind 2 as text.
        Execute("INSERT INTO entries VALUES ('coins', 0, 150), ('name', 2, 'Robin')");
        host.Start();
        Assert.Equal((StoreCondition.Sound, 150, "Robin"), (Preferences.Condition, Preferences.Get("coins", 0), Preferences.Find("name")));
    }

    [Fact]
    public void A_second_run_over_the_same_store_begins_only_if_the_first_ends_within_two_seconds()
    {
        Preferences.Set("coins", 150);
        using var second = new HeadlessHost(dataFolder: host.DataFolder);
        Assert.Throws<StoreInUseException>(second.Start);

        // Start blocks this thread while it waits, so the first run has to be closed from another
        // one. 200 ms is well within the two seconds.
        var closing = new Thread(() =>
        {
            Thread.Sleep(200);
            host.Run.Close();
        });
        closing.Start();
        second.Start();
        closing.Join();
        Assert.Equal((StoreCondition.Sound, 150), (Preferences.Condition, Preferences.Get("coins", 0)));
    }

    /// <summary>
    /// After one second of lock, the save is merely late: no failure, TrySave ends with true and
    /// nothing is logged. After twenty, IsFailing is set, TrySave has not given true, and one line
    /// is logged however often the store tried.
    /// </summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(20, false)]
    public void A_save_that_fails_is_made_up_for_and_counts_as_a_failure_after_five_seconds(double seconds, bool isSavedAtOnce)
    {
        Task<bool> asked;
        using (LockStore())
        {
            Pay(3, Preferences.Save);
            asked = Preferences.TrySave();
            host.Wait(seconds);
            Assert.Equal(!isSavedAtOnce, Preferences.IsFailing);
            // Also made under the lock. The later save must write the newest pair, 4 and 4, and
            // not the state at the time of the first request.
            Pay(4, Preferences.Save);
        }

        // After a long failure the next try may be some seconds away, so this case waits longer.
        host.Wait(isSavedAtOnce ? .5 : 3.1);
        Assert.Equal((false, isSavedAtOnce), (Preferences.IsFailing, asked is { IsCompletedSuccessfully: true, Result: true }));
        host.Kill();
        Assert.Equal((4, 4), (Preferences.Get("coins", 0), Preferences.Get("paid", 0)));
        Assert.Equal(isSavedAtOnce ? 0 : 1, host.LogLines.Count(line => line.Text.Contains("locked")));
    }

    [Fact]
    public void What_may_be_reported_is_on_the_disk_even_if_the_disk_fails_at_first()
    {
        byte[] log = [];
        bool isFailing = true;
        // While the disk fails, each flush throws. Later, each flush records the log as it is
        // then, which is what a power cut would leave.
        host.Outside.Mode<DiskMode>().Flushing = file => log = isFailing ? throw new IOException("the cable is loose") : Read(file);
        Pay(3, () => { });
        var reporting = Preferences.WaitSaved();
        var claiming = Preferences.TrySaveToDisk();
        host.Wait(1);
        // Written to the file is not yet flushed to the disk: IsSaved is already true, but
        // WaitSaved goes on waiting and TrySaveToDisk answers false.
        Assert.Equal((true, false), (Preferences.IsSaved, reporting.IsCompleted));
        Assert.True(claiming is { IsCompletedSuccessfully: true, Result: false });

        isFailing = false;
        host.Wait(5);
        Assert.True(reporting.IsCompletedSuccessfully);

        // This save has not been flushed, so the recorded log still ends with 3, and 3 is what the
        // run after the power cut must find.
        Pay(4, Preferences.Save);
        using var afterPowerCut = new HeadlessHost();
        File.WriteAllBytes(Path.Combine(afterPowerCut.DataFolder, PreferenceFile.FileName), Read(StoreFile));
        File.WriteAllBytes(Path.Combine(afterPowerCut.DataFolder, PreferenceFile.FileName + LogEnding), log);
        afterPowerCut.Start();
        Assert.Equal((3, 3), (Preferences.Get("coins", 0), Preferences.Get("paid", 0)));
    }

    [Fact]
    public void A_game_that_closes_waits_for_a_file_that_is_locked_for_a_moment()
    {
        Pay(3, () => { });
        var locked = LockStore();
        // Close blocks while it waits for the lock, so another thread has to release it.
        var release = new Thread(() =>
        {
            Thread.Sleep(200);
            locked.Dispose();
        });
        release.Start();
        host.Run.Close();
        release.Join();
        host.Start();
        Assert.Equal((3, 0), (Preferences.Get("paid", 0), host.LogLines.Count));
    }

    [Theory]
    [InlineData(false, StoreCondition.Sound)]
    [InlineData(true, StoreCondition.Restored)]
    public void A_start_waits_for_a_file_or_a_needed_copy_that_another_program_holds_for_a_moment(bool isDamaged, StoreCondition found)
    {
        Pay(3, () => { });
        host.Run.Close();
        if (isDamaged)
            File.WriteAllText(StoreFile, new string('?', 5000));

        // FileShare.None refuses other openings until the stream is disposed. With a damaged store
        // it is the copy that is held, since the start needs it then.
        var held = new FileStream(isDamaged ? StoreFile + ".copy" : StoreFile, FileMode.Open, FileAccess.Read, FileShare.None);
        var release = new Thread(() =>
        {
            Thread.Sleep(200);
            held.Dispose();
        });
        release.Start();
        host.Start();
        Assert.Equal((3, found), (Preferences.Get("paid", 0), Preferences.Condition));
        release.Join();
    }

    /// <summary>
    /// Returns a connection that keeps others from writing until the caller disposes it, which
    /// rolls its empty transaction back.
    /// </summary>
    private SqliteConnection LockStore()
    {
        // The store opens on a worker, and this waits for it.
        Assert.Equal(StoreCondition.Sound, Preferences.Condition);
        var other = new SqliteConnection($"Data Source={StoreFile};Pooling=false");
        other.Open();
        // This begins an immediate transaction, which takes the write lock now and not at the
        // first write.
        other.BeginTransaction();
        return other;
    }
}
