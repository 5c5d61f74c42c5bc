/*
 * Checks what plain users may write to the league tables in the hosted tree, where no publisher
 * takes part. Ownership of rows, the shape of a row, the steps of a counter and the size of a
 * group are tested through PUT and PATCH requests on ranking 1215.
 */
namespace Lexiglade.Server.Tests;

public sealed class LeagueRuleTests : IDisposable
{
    private readonly TestServer server = new();

    public void Dispose() => server.Dispose();

    /// <summary>
    /// Ann's first write makes row "ann" hers, so Ben can neither change nor remove it, nor the
    /// group around it. Counter 1 stands at 1,000,000 and takes just 1,000,001 next. A new counter
    /// 2 has to start at 2,000,000, while counter 0 may start at 1.
    /// </summary>
    [Theory]
    [InlineData("ann", "groups/1/ann/score", "9", 200)]
    [InlineData("ann", "groups/1/ann", "null", 200)]
    [InlineData("ben", "groups/1/ben", """{"score":1,"name":"Ben","reward_received":false}""", 200)]
    [InlineData("ben", "groups/1/ann/score", "0", 403)]
    [InlineData("ben", "groups/1/ann/name", "\"Fool\"", 403)]
    [InlineData("ben", "groups/1/ann/score/below", "1", 403)]
    [InlineData("ben", "groups/1", "null", 403)]
    [InlineData("ben", "groups/1/ben", "7", 403)]
    [InlineData("ben", "groups/1/ben/score", "\"many\"", 403)]
    [InlineData("ben", "groups/1/ben/name", "\"\\u3164\"", 403)]
    [InlineData("ben", "info/current_group/1", "1000001", 200)]
    [InlineData("ben", "info/current_group/1", "1000002", 403)]
    [InlineData("ben", "info/current_group/1", "999999", 403)]
    [InlineData("ann", "info", "null", 403)]
    [InlineData("ben", "info/current_group/2", "2000000", 200)]
    [InlineData("ben", "info/current_group/2", "2000001", 403)]
    [InlineData("ben", "info/current_group/0", "1", 200)]
    public void A_row_is_its_first_writers_and_a_counter_rises_by_one(string by, string path, string json, int status)
    {
        var (ann, ben) = (server.NewHostedUser(), server.NewHostedUser());
        Assert.Equal((200, 200), (Put(ann, "groups/1/ann/score", "5"), Put(ann, "info/current_group/1", "1000000")));
        Assert.Equal(status, Put(by == "ann" ? ann : ben, path, json));
    }

    [Fact]
    public void A_group_takes_fifty_rows_whether_they_come_together_or_not()
    {
        var ann = server.NewHostedUser();
        int Add(int group, int first, int count) => server.Send($"PATCH /hosted/db/new_rankings/1215/groups/{group}", ann.Key,
            Enumerable.Range(first, count).ToDictionary(row => $"row{row}", _ => new { score = 1, name = "Ann" })).Status;

        // The 51 rows are refused together; 49 and 1 then fill the group, and one more is too
        // many.
        Assert.Equal((403, 200, 200, 403), (Add(1, 0, 51), Add(1, 0, 49), Add(1, 49, 1), Add(1, 50, 1)));
        // A full group still takes changes to its rows, and another group has its own count.
        Assert.Equal((200, 200), (Put(ann, "groups/1/row7/score", "8"), Add(2, 0, 1)));
    }

    private int Put(TestServer.User user, string path, string json) =>
        server.Send($"PUT /hosted/db/new_rankings/1215/{path}", user.Key, json).Status;
}
