/*
 * Feeds Configuration with replaced resources and checks what its getters make of the stored JSON.
 * The kind of the fallback selects the conversion, and a fallback that was used may be remembered
 * as the setting. Each test goes through With, which starts a bare platform and puts the JSON in
 * place before the first read.
 */
using System.Text;
using Newtonsoft.Json;
using Q7RModule.ConfigurationSystem;

namespace Lexiglade.Tests.PlatformCore;

public class ConfigurationTests
{
    /// <summary>
    /// Halves go to the even neighbour: 2.5 gives 2 and 3.5 gives 4. A stored null yields the
    /// fallback for a number but null for a string, and a text that looks like a date must stay the
    /// same text.
    /// </summary>
    [Theory]
    [InlineData("1", false, true)]
    [InlineData("\" FALSE \"", true, false)]
    [InlineData("{}", true, true)]
    [InlineData("2.5", 0, 2)]
    [InlineData("3.5", 0, 4)]
    [InlineData("null", 7, 7)]
    [InlineData("3", -1f, 3f)]
    [InlineData("true", "", "True")]
    [InlineData("null", "x", null)]
    [InlineData("[1]", "x", "x")]
    [InlineData("\"2026-03-01T09:00:00Z\"", "", "2026-03-01T09:00:00Z")]
    public void A_setting_is_converted_to_the_kind_asked_for(string stored, object fallback, object? expected)
    {
        using var game = With($$"""{ "key": {{stored}} }""");
        object? found = fallback switch
        {
            bool flag => Configuration.Get("key", flag),
            int number => Configuration.Get("key", number),
            float real => game.Await(Configuration.GetAsync("key", real)),
            _ => Configuration.Get("key", (string)fallback),
        };
        Assert.Equal(expected, found);
    }

    [Theory]
    [InlineData(null, true)]
    [InlineData("null", false)] // gives no settings to remember it in
    public void The_first_default_is_remembered(string? resource, bool second)
    {
        using var game = With(resource);
        Assert.True(Configuration.Get("key", true));
        Assert.Equal(second, Configuration.Get("key", false));
    }

    [Fact]
    public void Mistakes_of_the_build_fail_loudly()
    {
        using var game = With("[1]");
        Assert.False(Configuration.Set("key", 1L));
        Assert.Throws<JsonSerializationException>(() => Configuration.Get("key", 0));
        // Both errors are expected in this order: the refused Int64 first, then the array that
        // cannot become a dictionary of settings.
        Assert.Equal(["Int64는 지원되지 않습니다! Dictionary의 기본 타입만 쓸 수 있습니다", "[1]을 json 역직렬화할 수 없습니다."], game.TakeErrors());

        // Replacing the settings gets past the unreadable resource, so the next failure comes from
        // converting "abc" to a number.
        Configuration.SetDictionaryFromJson("""{ "key": "abc" }""");
        Assert.Throws<FormatException>(() => Configuration.Get("key", 0));
    }

    private static Game With(string? json)
    {
        var game = BarePlatform.Start();
        game.Host.ResourceOverrides[$"{Configuration.FileName}.json"] = json == null ? null : Encoding.UTF8.GetBytes(json);
        return game;
    }
}
