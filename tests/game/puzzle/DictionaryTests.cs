/*
 * Drives the dictionary popup through a running game and checks where each definition comes from:
 * a word host, a chosen server or the game's built-in words. Most tests name the words with Open,
 * which shows the popup, and then read its text through Page or scripted commands. Host must be
 * called before Open, because the popup asks for a word as soon as its page is shown. The game is
 * started anew for each test and disposed after it.
 */
using System.Net;
using Lexiglade.Puzzle;
using Tessel;

namespace Lexiglade.Tests;

public sealed class DictionaryTests : IDisposable
{
    /// <summary>
    /// The two texts tell the sources apart: BuiltIn is the game's own meaning of "fox", and
    /// Nothing stands where a source has no meaning to give.
    /// </summary>
    private const string Nothing = "No definitions found", BuiltIn = "A wild cousin of the dog";

    private readonly Game game = Game.StartReturning();
    /// <summary>
    /// Addresses in the order of the requests, noted before the answer is made, so a request that
    /// is still waiting counts as well.
    /// </summary>
    private readonly List<string> asked = [];

    private string Page => game.Play("text DictionaryPopup");

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The popup opens at the page of the word it is given, whatever its case: "YOU" finds "you",
    /// page 2 of 3. A swipe to the right on page 1 changes nothing, and two to the left reach page
    /// 3.
    /// </summary>
    [Fact]
    public void Without_a_host_the_games_own_words_answer_and_arrows_and_swipes_turn_the_pages()
    {
        game.Play("offline");
        Open("YOU", "fox", "you", "qqq");
        game.Play("text DictionaryPopup", "expect YOU", "expect 2/3", "tap Prev");
        game.Play("text DictionaryPopup", "expect FOX", "expect 1. (noun) ", "tree DictionaryPopup", "expect not Prev");

        game.Play("swipe -150 0 150 0", "wait 0.1", "text DictionaryPopup", "expect 1/3");
        game.Play("swipe 150 0 -150 0", "wait 0.1", "swipe 150 0 -150 0", "wait 0.1");
        game.Play("text DictionaryPopup", "expect 3/3", $"expect {Nothing}", "tree DictionaryPopup", "expect not Next");
    }

    [Fact]
    public void Before_any_word_is_found_there_is_nothing_to_turn()
    {
        Open(null);
        Assert.Contains(Nothing, Page);
        game.Play("tree DictionaryPopup", "expect not Next", "expect not Prev", "key escape", "gone DictionaryPopup");
    }

    /// <summary>
    /// An empty list is a valid answer and shows that nothing was found, while an error status or a
    /// body that is no list falls back on the built-in words. A null entry is skipped without using
    /// up a number, so B. becomes 2, and its markup is shown as plain text.
    /// </summary>
    [Theory]
    [InlineData(200, """[{"txt":"A.","pos":{"name":"noun"}},null,{"txt":"<size=900>B."}]""", "2. <size=900>B.")]
    [InlineData(200, "[]", Nothing)]
    [InlineData(200, "null", BuiltIn)]
    [InlineData(200, "", BuiltIn)]
    [InlineData(200, """{"txt":"no list"}""", BuiltIn)]
    [InlineData(200, "<html>", BuiltIn)]
    [InlineData(404, """[{"txt":"an error page"}]""", BuiltIn)]
    public void Every_reply_ends_the_loading(int status, string reply, string shown)
    {
        Host(_ => Task.FromResult(Reply(reply, status)));
        Open("fox", "fox");
        game.Until(() => !Page.Contains("Loading..."));
        Assert.Contains(shown, Page);
    }

    [Fact]
    public void A_late_reply_stays_off_another_page_and_is_not_asked_for_again()
    {
        // The teams start a second after the home page, and must not be answered by the dictionary's host.
        game.Wait(2);
        // Holds back the reply for "fox" until the test completes it, by which time the second
        // page is showing.
        var late = new TaskCompletionSource<HttpResponseMessage>();
        Host(address => address.EndsWith("fox") ? late.Task : Task.FromResult(Reply("""[{"txt":"Second."}]""")));
        Open(null, "Fox", "a/b?");
        Assert.Contains("Loading...", Page);

        game.Play("tap Next");
        game.Until(() => Page.Contains("Second."));
        late.SetResult(Reply("""[{"txt":"First."}]"""));
        game.Wait(1);
        Assert.DoesNotContain("First.", Page);

        game.Play("tap Prev");
        Assert.Contains("First.", Page);
        // Two requests for three page views: going back used the late reply. Words are asked for
        // in lower case and escaped, so the slash does not split the path.
        Assert.Equal(["https://words.test/fox", "https://words.test/a%2Fb%3F"], asked);
    }

    /// <summary>
    /// A 404 from the server means that it has no such word, so the built-in words are not tried.
    /// After the 503 for "cat" they answer instead, and "dog" is no longer asked for.
    /// </summary>
    [Fact]
    public void A_chosen_server_is_asked_for_each_word_until_it_fails()
    {
        game.Outside.Arguments = ["--server", "https://friends.test"];
        game.Restart();
        game.UntilFirstPage().Play("wait 2", "requests");
        Open(null, "fox", "qqq", "cat", "dog");
        game.Play("text DictionaryPopup", $"expect {BuiltIn}", "tap Next", "wait 0.5", "text DictionaryPopup", $"expect {Nothing}");
        game.Play("requests", "expect GET /definitions/fox 200", "expect GET /definitions/qqq 404");

        game.Play("net fail 503 /definitions", "tap Next", "wait 0.5", "text DictionaryPopup", "expect 1. (noun) ");
        game.Play("tap Next", "text DictionaryPopup", "expect 1. (noun) ", "requests", "expect /definitions/cat", "expect not /definitions/dog");
    }

    private static HttpResponseMessage Reply(string body, int status = 200) =>
        new((HttpStatusCode)status) { Content = new StringContent(body) };

    /// <summary>
    /// Points the dictionary at a test address and answers the requests of the whole game, not only
    /// those of the popup.
    /// </summary>
    private void Host(Func<string, Task<HttpResponseMessage>> answer)
    {
        Wordnik.Instance.wordnikUrl = "https://words.test";
        game.Outside.Peer = (request, _) =>
        {
            asked.Add(request.RequestUri!.AbsoluteUri);
            return answer(asked[^1]);
        };
    }

    /// <summary>
    /// A null first word opens the first page. The wait lets the popup appear before its text is
    /// read.
    /// </summary>
    private void Open(string? first, params string[] words)
    {
        TZLPopupManager.Show("DictionaryPopup", TZLPageManager.CurrentPage, new object?[] { words.ToList(), first, 0 });
        game.Wait(.4);
    }
}
