/*
 * Checks how values are written to and read from Preferences by the recorders, documents,
 * accessors and JSON helpers. Two recorders of the same name live in different namespaces, hence
 * the alias Older, and must be able to read what the other wrote. The tests write through one of
 * these types and then look at the raw entry with Preferences.Find, or plant a raw entry and read
 * it through the type, so a change of stored form fails here.
 */
using Q7RModule.Core;
using Q7RModule.Recorder;
using Q7RModule.SimpleJsonBase;
using Q7RPlatform.Core;
using Older = Q7RModule.Utility;

namespace Lexiglade.Tests.PlatformCore;

public class RecorderTests
{
    /// <summary>
    /// Whole seconds only, because the stored forms have no fraction and a finer value would not
    /// come back equal.
    /// </summary>
    private static readonly DateTime Date = new(2024, 3, 5, 7, 8, 9);

    [Fact]
    public void Both_recorders_share_the_stored_forms()
    {
        using var game = BarePlatform.Start();
        Check(7, 0, stored: 7);
        Check(true, false, stored: 1);
        Check(.5f, 0f, stored: .5f);
        Check("text", "", stored: "text");
        Check(Date, default, stored: "2024-03-05 07:08:09");
        Check<int[]?>([1, 2], null, stored: "[1,2]");

        // Both recorders write, the raw entries are compared, and then each reads the key that the
        // other wrote. The fallback differs from the value, so a failed read cannot pass for a
        // good one.
        static void Check<T>(T value, T fallback, object stored)
        {
            Assert.True(new PlayerPrefsRecorder().Set("new", value));
            Assert.True(new Older.PlayerPrefsRecorder().Set("old", value));
            Assert.Equal([stored, stored], new[] { Preferences.Find("new"), Preferences.Find("old") });
            Assert.Equal(value, new PlayerPrefsRecorder().Get("old", fallback));
            Assert.Equal(value, new Older.PlayerPrefsRecorder().Get("new", fallback));
        }
    }

    [Fact]
    public void What_does_not_fit_gives_the_default_and_what_cannot_be_written_is_not()
    {
        using var game = BarePlatform.Start();
        var recorder = new PlayerPrefsRecorder();
        Preferences.Set("key", "rubbish");
        List<object> circle = [];
        // A list that contains itself has no finite JSON, so both writes must return false and
        // leave the old entry as it was.
        circle.Add(circle);

        Assert.Equal((Date, 3), (recorder.Get("key", Date), recorder.Get("key", 3)));
        Assert.Null(recorder.Get<int[]?>("key", null));
        Assert.False(recorder.Set("key", circle));
        Assert.False(new Older.PlayerPrefsRecorder().Set("key", circle));
        Assert.Equal("rubbish", Preferences.Find("key"));
        // The three reads and two refused writes above log a single error between them.
        Assert.StartsWith("[ASSERT]_Type_Invalid!!", Assert.Single(game.TakeErrors()));
    }

    [Fact]
    public void A_document_lists_its_keys_and_forgets_them_for_good()
    {
        using var game = BarePlatform.Start();
        Preferences.Set("other", 1);
        var document = new PlayerPrefsDocument("A_");
        document.Set("x", 1);
        document.SaveAll();

        game.Kill();
        document = new PlayerPrefsDocument("A_");
        Assert.Equal(["x", "A_PlayerPrefsDocument_Version", "A_PlayerPrefsDocument_Keys"], document.GetKeys());

        document.DeleteAll();
        Assert.Equal(["other"], Preferences.Keys);
        // Saving after the deletion shows that the document has dropped x from its own memory too,
        // as otherwise this would write it back.
        document.SaveAll();
        Assert.DoesNotContain("x", new PlayerPrefsDocument("A_").GetKeys());
        Assert.Equal(1, document.Version);
    }

    [Fact]
    public void A_document_in_memory_comes_back_from_its_JSON()
    {
        using var game = BarePlatform.Start();
        var document = new MemoryDocument();
        // The text looks like a date on purpose: it must come back as the same string and not be
        // turned into a DateTime on the way.
        document.Set("when", "2024-03-05T07:08:09");
        document.SaveAll();
        string json = DocumentJsonSerializer.Serialize(document);
        var copy = DocumentJsonSerializer.Deserialize<MemoryDocument>(json)!;

        Assert.Equal("""{"when":"2024-03-05T07:08:09","MemoryDocument_Version":1}""", json);
        // Asking for a bool where a string is held gives the fallback.
        Assert.Equal((1, "2024-03-05T07:08:09", false), (copy.Version, copy.Get("when", ""), copy.Get("when", false)));
    }

    /// <summary>
    /// Both readable forms mean 5 March, as the form with slashes puts the month first. Text that
    /// is no date gives the accessor's default, here DateTime.MaxValue.
    /// </summary>
    [Theory]
    [InlineData("03/05/2024 07:08:09", true)]
    [InlineData("2024-03-05 07:08:09", true)]
    [InlineData("abc", false)]
    public void A_date_accessor_reads_both_forms_and_writes_one(string stored, bool readable)
    {
        using var game = BarePlatform.Start();
        var accessor = new DateTimePlayerPrefs("key", DateTime.MaxValue);
        Preferences.Set("key", stored);
        Assert.Equal(readable ? Date : DateTime.MaxValue, accessor.Get());

        accessor.Set(Date);
        Assert.Equal("03/05/2024 07:08:09", Preferences.Find("key"));
    }

    [Fact]
    public void The_cache_keeps_its_first_answer_until_it_is_cleared()
    {
        using var game = BarePlatform.Start();
        var accessor = new Older.CachedIntPlayerPrefs("key");
        // The key is missing, so the fallback 5 is the answer, and even that is cached: it later
        // wins over both the stored 9 and the fallback 7.
        Assert.Equal(5, accessor.Get(5));

        Preferences.Set("key", 9);
        Assert.Equal(5, accessor.Get(7));
        Older.PlayerPrefsCacher.Clear();
        Assert.Equal(9, accessor.Get(7));
    }

    [Fact]
    public void Records_are_stored_in_the_JSON_that_the_servers_expect()
    {
        using var game = BarePlatform.Start();
        PlayerPrefsUtil.SetObject("key", new Reply(null, DayOfWeek.Monday, Date));

        // Null members are written, an enum goes out as its number and names keep their spelling.
        Assert.Equal("""{"reason":null,"day":1,"at":"2024-03-05T07:08:09"}""", Preferences.Find("key"));
        Assert.Equal(new Reply(null, DayOfWeek.Monday, Date), PlayerPrefsUtil.GetObject<Reply>("key"));
        // Names match whatever their case, unknown members are passed over and missing ones get
        // their defaults.
        Assert.Equal("why", SimpleJsonConverter.Deserialize<Reply>("""{"REASON":"why","unknown":1}""")!.reason);
        Assert.Null(SimpleJsonConverter.Deserialize<Reply>(""));
    }

    /// <summary>
    /// The parameter names are the JSON names, so renaming one changes the stored text. Being a
    /// record, it compares by value after the round trip.
    /// </summary>
    private sealed record Reply(string? reason, DayOfWeek day, DateTime at);
}
