/*
 * Checks which word lists a board loads, which words then count as bonus words and which have a
 * definition. Every test starts its own BareGame. Loading has to come before asking, because
 * Vocabulary.IsExtraWord only accepts words from lists whose two-letter prefix was loaded.
 */
using Lexiglade.Puzzle;

namespace Lexiglade.Tests.Puzzle;

public class VocabularyTests
{
    [Fact]
    public void A_board_loads_the_pairs_of_neighbours_and_never_wraps()
    {
        using var game = BareGame.Start();
        RoreZururo.LoadVocabulary(3, "ABCDEFGHI");
        string[] pairs = "ab bc de ef gh hi ad be cf dg eh fi ae bf dh ei bd ce eg fh".Split(' ');
        // Twenty pairs and their reversals make 40 prefixes. Sorting both sides ignores the load
        // order but still shows a pair too many, such as cd, which would join one row's end to the
        // next row.
        Assert.Equal(pairs.Concat(pairs.Select(RoreZururo.Reverse)).Order(), Vocabulary.Prefixes.Order());
    }

    [Theory]
    [InlineData("CAVE", true, GAME_MODE.NORMAL, true)]
    [InlineData("cave", true, GAME_MODE.DAILY, true)]
    [InlineData("CAVE", true, GAME_MODE.WEEKEND, false)]
    [InlineData("CAT", true, GAME_MODE.NORMAL, false)]
    [InlineData("CAT", false, GAME_MODE.NORMAL, true)]
    [InlineData("C", false, GAME_MODE.NORMAL, false)]
    [InlineData("CAVX", true, GAME_MODE.NORMAL, false)]
    [InlineData("DOVE", true, GAME_MODE.NORMAL, false)] // real, but its list was not loaded
    [InlineData("QXQX", true, GAME_MODE.NORMAL, false)] // there is no such list
    public void A_bonus_word_is_a_real_word_of_a_loaded_list(string word, bool lengthCheck, GAME_MODE mode, bool counts)
    {
        using var game = BareGame.Start();
        // On this 2 by 2 board ca and qx are neighbours, but no pair begins with d.
        RoreZururo.LoadVocabulary(2, "caqx");
        RoreZururo.gameMode = mode;
        Assert.Equal(counts, Vocabulary.IsExtraWord(word, lengthCheck));
    }

    [Fact]
    public void A_missing_list_is_tried_again_and_may_have_any_line_ends()
    {
        using var game = BareGame.Start();
        Vocabulary.LoadVocabulary("zz");
        Assert.False(Vocabulary.IsExtraWord("ZZZZ", true));
        game.Host.ResourceOverrides["DivideDic/zz.Dictionary.bin"] = "ZZZ\r\nZZZZ\r"u8.ToArray();
        // Nothing is loaded again here, so the earlier miss must not have been kept as an empty
        // list.
        Assert.True(Vocabulary.IsExtraWord("ZZZZ", true));
    }

    [Theory]
    [InlineData("acor")]
    [InlineData("../a")]
    [InlineData("")]
    public void Only_whole_known_words_have_definitions(string word)
    {
        using var game = BareGame.Start();
        Assert.Null(BuiltInDefinitions.Find(word));
    }
}
